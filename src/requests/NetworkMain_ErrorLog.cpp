// Sends failures of the client to the server.
#include "requests/NetworkMain.h"

#include "protocol/Login.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_AllowedErrorList.h"
#include "tables/TextData_Define.h"

// The type is text because the callers differ: ServerLog passes the name of a LogKind,
// SendServerLog a number, so 7 becomes "7".
static CP_ErrorLog ErrorLogOf(const std::string& condition, const std::string& stackTrace, const std::string& type) {
    constexpr int OnlySystem = 1; // the same on all systems
    CP_ErrorLog packet;
    packet.osType = OnlySystem;
    packet.strCondition = condition;
    packet.strStackTrace = stackTrace;
    packet.strType = type;
    return packet;
}

void NetworkMain::LogCallback(const LogEntry& entry) {
    ServerLog(entry.Text, entry.Trace, entry.Kind);
}

void NetworkMain::ServerLog(const std::string& condition, const std::string& stackTrace, LogKind type) {
    if (type == LogKind::Warning || type == LogKind::Log) return;
    if (TextDataHolder::GetTextData_AllowedErrorList().AllowedErrorCheck(condition))
        return Log::Info("에러로그 보내지 않음{}", condition);
    const bool isToldOnce = TextDataHolder::GetTextData_Define().Has("SameErrorLog_OneTime");
    // Only the condition is compared, so the same text with another stack trace counts as already
    // told.
    if (isToldOnce && list_ErrorLog.Contains(condition)) return;
    // If there is no connection, the failure is sent when it happens again.
    if (!SendPacket(ErrorLogOf(condition, stackTrace, Log::KindName(type))) || !isToldOnce) return;
    // At 1000 entries the oldest goes before the new one is added, so the list stays at 1000. A
    // text dropped this way is sent again when it recurs.
    static constexpr int MostRemembered = 1000;
    if (list_ErrorLog.Count() == MostRemembered) list_ErrorLog.RemoveAt(0);
    list_ErrorLog.Add(condition);
}

// Skips the filters of ServerLog and remembers nothing, so each call sends a record, even for a
// repeated text.
void NetworkMain::SendServerLog(const std::string& condition, const std::string& stackTrace, int type) {
    SendPacket(ErrorLogOf(condition, stackTrace, fmt::to_string(type)));
}
