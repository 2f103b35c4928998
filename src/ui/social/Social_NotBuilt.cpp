// Operations of the windows around other players that are not written yet; a written one takes the place of its entry
// here.
#include "ui/social/ChatCon_SettingCon.h"

#include "engine/NotBuilt.h"
#include "tools/LogToTextScript.h"

[[gnu::weak]] void ChatCon_Setting_Add_ChatType::Open(int, bool) {
    NotBuilt("ChatCon_Setting_Add_ChatType::Open");
}
[[gnu::weak]] void ChatCon_Setting_BlackListCon::BlockUserResult(int, int, const UserBlockList&) {
    NotBuilt("ChatCon_Setting_BlackListCon::BlockUserResult");
}
[[gnu::weak]] void ChatCon_SettingCon::Open(int) {
    NotBuilt("ChatCon_SettingCon::Open");
}
[[gnu::weak]] void ChatCon_SettingCon::Close() {
    NotBuilt("ChatCon_SettingCon::Close");
}
[[gnu::weak]] void LogToTextScript::Open() {
    NotBuilt("LogToTextScript::Open");
}
