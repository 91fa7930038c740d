namespace Cellora.CloudSave;

/// <summary>Names one snapshot to upload.</summary>
/// <param name="dataConverterKey">One of the <see cref="SnapshotKeys"/>.</param>
/// <param name="index">For a package, its place in the catalogue.</param>
sealed record UploadClientDataParam(string dataConverterKey, int index = DataObjectBase.NoIndex);
