/** 450 basis points are 0.045, which reads as 4.5 %. */
export const apyBasisPointsToDecimal = (basisPoints: number): number => basisPoints / 10_000
