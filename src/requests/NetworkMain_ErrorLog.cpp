// Sends failures of the client to the server.
#include "requests/NetworkMain.h"

#include "protocol/Login.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_AllowedErrorList.h"
#include "tables/TextData_Define.h"

static constexpr int OnlySystem = 1; // a value of CP_ErrorLog::osType, which is the same on all systems

void NetworkMain::LogCallback(const LogEntry& entry) {
    ServerLog(entry.Text, entry.Trace, entry.Kind);
}

void NetworkMain::ServerLog(const std::string& condition, const std::string& stackTrace, LogKind type) {
    if (type == LogKind::Warning || type == LogKind::Log) return;
    if (TextDataHolder::GetTextData_AllowedErrorList().AllowedErrorCheck(condition))
        return Log::Info("에러로그 보내지 않음{}", condition);
    const bool isToldOnce = TextDataHolder::GetTextData_Define().Has("SameErrorLog_OneTime");
    if (isToldOnce && list_ErrorLog.Contains(condition)) return;
    CP_ErrorLog packet;
    packet.osType = OnlySystem;
    packet.strCondition = condition;
    packet.strStackTrace = stackTrace;
    packet.strType = Log::KindName(type);
    // If there is no connection, the failure is sent when it happens again.
    if (!SendPacket(packet) || !isToldOnce) return;
    static constexpr int MostRemembered = 1000;
    if (list_ErrorLog.Count() == MostRemembered) list_ErrorLog.RemoveAt(0);
    list_ErrorLog.Add(condition);
}

void NetworkMain::SendServerLog(const std::string& condition, const std::string& stackTrace, int type) {
    CP_ErrorLog packet;
    packet.osType = OnlySystem;
    packet.strCondition = condition;
    packet.strStackTrace = stackTrace;
    packet.strType = fmt::to_string(type);
    SendPacket(packet);
}
