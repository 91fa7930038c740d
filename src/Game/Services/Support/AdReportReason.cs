/*
 * Lists the reasons for an ad report; Description words them for the mail.
 */
namespace Cellora.Services;

enum AdReportReason { Bug, Reward, Inappropriate, Report }
