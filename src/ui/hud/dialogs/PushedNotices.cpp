/*
 * Shows a title and a text in a small window, whose button either opens the whole text in a larger
 * dialog or sends the start of the dungeon to the server.
 */
#include "ui/hud/dialogs/PushedNotices.h"

#include "engine/ui/Text.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"

COMPONENT(PushedNotice, UICon, FIELDS(Text_Title, Text_Content), ACTIONS())
COMPONENT(UICon_Confirm_Push, PushedNotice, FIELDS(), ACTIONS(ClickConfirm))
COMPONENT(UICon_Confirm_DPSDungeonStart, PushedNotice, FIELDS(), ACTIONS(ClickConfirm, EscapeClose))

void PushedNotice::PushOpen(const std::string& strTitle, const std::string& strContent) {
    Open();
    Text_Title->SetText(strTitle);
    Text_Content->SetText(strContent);
}
void UICon_Confirm_Push::ClickConfirm() {
    // PushOpen doesn't set _strBody, so whoever opens the notice has to. A blank line separates
    // the two parts.
    const std::string whole = Text_Content->GetText() + "\n\n" + _strBody;
    Close();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, nullptr,
                                          {.Content = whole, .Title = Text_Title->GetText()});
}
void UICon_Confirm_DPSDungeonStart::ClickConfirm() {
    Game().networkMain->SendDPSDungeonStart();
}
