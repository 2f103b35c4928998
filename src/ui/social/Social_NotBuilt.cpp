// Operations of the windows around other players that are not written yet; a written one takes the place of its entry
// here.
#include "ui/social/ChatCon_InteractUser.h"
#include "ui/social/ChatCon_SettingCon.h"
#include "ui/social/InteractUser.h"
#include "ui/social/UICon_Confirm_CharSelect.h"
#include "ui/social/UICon_Friend.h"

#include "engine/NotBuilt.h"
#include "tools/LogToTextScript.h"

[[gnu::weak]] std::string StrageClass_InteractUser_Friend::GetButtonText() {
    NotBuilt("StrageClass_InteractUser_Friend::GetButtonText");
    return {};
}
[[gnu::weak]] int StrageClass_InteractUser_Friend::ClickButton() {
    NotBuilt("StrageClass_InteractUser_Friend::ClickButton");
    return {};
}
[[gnu::weak]] std::string StrageClass_InteractUser_Block::GetButtonText() {
    NotBuilt("StrageClass_InteractUser_Block::GetButtonText");
    return {};
}
[[gnu::weak]] int StrageClass_InteractUser_Block::ClickButton() {
    NotBuilt("StrageClass_InteractUser_Block::ClickButton");
    return {};
}
[[gnu::weak]] std::string SttrageClass_InteractUser_Alter::GetButtonText() {
    NotBuilt("SttrageClass_InteractUser_Alter::GetButtonText");
    return {};
}
[[gnu::weak]] int SttrageClass_InteractUser_Alter::ClickButton() {
    NotBuilt("SttrageClass_InteractUser_Alter::ClickButton");
    return {};
}
[[gnu::weak]] void ChatCon_InteractUser::Open(int) {
    NotBuilt("ChatCon_InteractUser::Open");
}
[[gnu::weak]] void ChatCon_InteractUser::SetText() {
    NotBuilt("ChatCon_InteractUser::SetText");
}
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
[[gnu::weak]] void UICon_Friend::UiUpdate() {
    NotBuilt("UICon_Friend::UiUpdate");
}
[[gnu::weak]] void UICon_Confirm_CharSelect::SetButtonText() {
    NotBuilt("UICon_Confirm_CharSelect::SetButtonText");
}
