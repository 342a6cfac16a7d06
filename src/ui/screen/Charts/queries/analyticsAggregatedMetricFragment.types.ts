// Written by scripts/graphql-types.mjs. Do not edit.

export type AnalyticsAggregatedMetricFragment = {
  average: number | null;
  currency: string | null;
  data: Array<{
    endTime: number;
    startTime: number;
    value: number;
  }>;
  estimated: boolean | null;
  lastJobDate: number | null;
  percentChange: number | null;
  showDelayedDataWarning: boolean | null;
  total: number | null;
  unit: string | null;
};
