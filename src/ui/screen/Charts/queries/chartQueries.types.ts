// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxChartsApplicationsGrossEarningsVolumeInput, OpenapiGetAjaxChartsApplicationsGrossVolumeInput, OpenapiGetAjaxChartsApplicationsNewUserCountInput, OpenapiGetAjaxChartsAverageVolumePerUserInput, OpenapiGetAjaxChartsDefaultRuleImpactCountInput, OpenapiGetAjaxChartsDisputeActivityInput, OpenapiGetAjaxChartsDisputeCountInput, OpenapiGetAjaxChartsGrossVolumeInput, OpenapiGetAjaxChartsNetVolumeInput, OpenapiGetAjaxChartsNewCustomerCountInput, OpenapiGetAjaxChartsSuccessfulChargeCountInput, V1ContextInput } from '@contracts/v1.types';

export type GrossVolumeChartQuery = {
  chartData: {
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
  } | null;
};

export type GrossVolumeChartQueryVariables = {
  input?: OpenapiGetAjaxChartsGrossVolumeInput | null;
  v1Context: V1ContextInput;
};

export type NetVolumeChartQuery = {
  chartData: {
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
  } | null;
};

export type NetVolumeChartQueryVariables = {
  input?: OpenapiGetAjaxChartsNetVolumeInput | null;
  v1Context: V1ContextInput;
};

export type SuccessfulChargeCountChartQuery = {
  chartData: {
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
  } | null;
};

export type SuccessfulChargeCountChartQueryVariables = {
  input?: OpenapiGetAjaxChartsSuccessfulChargeCountInput | null;
  v1Context: V1ContextInput;
};

export type NewCustomerCountChartQuery = {
  chartData: {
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
  } | null;
};

export type NewCustomerCountChartQueryVariables = {
  input?: OpenapiGetAjaxChartsNewCustomerCountInput | null;
  v1Context: V1ContextInput;
};

export type AverageVolumePerUserChartQuery = {
  chartData: {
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
  } | null;
};

export type AverageVolumePerUserChartQueryVariables = {
  input?: OpenapiGetAjaxChartsAverageVolumePerUserInput | null;
  v1Context: V1ContextInput;
};

export type DefaultRuleImpactCountChartQuery = {
  chartData: {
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
  } | null;
};

export type DefaultRuleImpactCountChartQueryVariables = {
  input?: OpenapiGetAjaxChartsDefaultRuleImpactCountInput | null;
  v1Context: V1ContextInput;
};

export type DisputeActivityChartQuery = {
  chartData: {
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
  } | null;
};

export type DisputeActivityChartQueryVariables = {
  input?: OpenapiGetAjaxChartsDisputeActivityInput | null;
  v1Context: V1ContextInput;
};

export type DisputeCountChartQuery = {
  chartData: {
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
  } | null;
};

export type DisputeCountChartQueryVariables = {
  input?: OpenapiGetAjaxChartsDisputeCountInput | null;
  v1Context: V1ContextInput;
};

export type PlatformConnectedAccountsCountQuery = {
  chartData: {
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
  } | null;
};

export type PlatformConnectedAccountsCountQueryVariables = {
  input?: OpenapiGetAjaxChartsApplicationsNewUserCountInput | null;
  v1Context: V1ContextInput;
};

export type PlatformGrossVolumeCountQuery = {
  chartData: {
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
  } | null;
};

export type PlatformGrossVolumeCountQueryVariables = {
  input?: OpenapiGetAjaxChartsApplicationsGrossVolumeInput | null;
  v1Context: V1ContextInput;
};

export type PlatformCollectedFeesCountQuery = {
  chartData: {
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
  } | null;
};

export type PlatformCollectedFeesCountQueryVariables = {
  input?: OpenapiGetAjaxChartsApplicationsGrossEarningsVolumeInput | null;
  v1Context: V1ContextInput;
};
