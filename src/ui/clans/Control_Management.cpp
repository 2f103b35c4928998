/*
 * Shows and changes how others join the clan and how it introduces itself. Open copies the clan's
 * present settings into the panel, ticks change only `wanted`, and Modify_MunpaIntro sends what
 * differs. The clan's data change later, in MethodResult and MunpaIntroModifyResult, which use the
 * values remembered when sending.
 */
#include "ui/clans/Control_Management.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/ClanStanding.h"
#include "game/state/OwnClanData.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "requests/ClanOrders.h"
#include "requests/NetworkMain.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/Tabs.h"

COMPONENT(Control_Management, UICon,
          FIELDS(Button_CheckMark, Image_CheckMark, Text_CheckMark, InputField_Intro, Text_ManageBtn, Text_ManageTitle,
                 Text_ManageExplain),
          ACTIONS(ClickCheckMark, Modify_MunpaIntro, ClickManage, Close))

static MunpaInfoCon& Clan() {
    return *UICon_Munpa::Window().MunpaInfoCon;
}

void Control_Management::Open() {
    UICon::Open();
    wanted = MyMunpaData().Joining();
    InputField_Intro->SetText(MyMunpaData().intro);
    SetManage();
}

// Runs again after each tick. It leaves the typed introduction alone, which is why Open fills that
// field itself; otherwise a tick would discard what the player has typed.
void Control_Management::SetManage() {
    PaintTabs(Text_CheckMark, Image_CheckMark, wanted);
    const UICon_Munpa& window = UICon_Munpa::Window();
    const bool isMaster = IsClanMaster();
    for (const Ref<Image>& button : Button_CheckMark) button->TakesTouches = window.May(ClanRight::SetJoining);
    InputField_Intro->SetInteractable(window.May(ClanRight::WriteTexts));
    Text_ManageBtn->SetText(Words(isMaster ? "UI.BANGPA.DISMISSAL" : "UI.BANGPA.OUT"));
    Text_ManageTitle->SetText(Text_ManageBtn->GetText());
    Text_ManageExplain->SetText(Words(isMaster ? "UI.BANGPA.DISMISSAL.CONFIRM" : "UI.BANGPA.OUT.CONFIRM"));
}

void Control_Management::ClickCheckMark(int tab) {
    if (!UICon_Munpa::May(ClanRight::SetJoining)) return;
    wanted = tab;
    SetManage();
}

void Control_Management::Modify_MunpaIntro() {
    if (!UICon_Munpa::May(ClanRight::SetJoining) && !UICon_Munpa::May(ClanRight::WriteTexts)) return Close();
    const std::string text = InputField_Intro->GetText();
    // This check precedes both requests, so a forbidden text holds back the change of joining,
    // too, and the panel stays open for correction.
    if (ToastIfForbidden(text)) return;
    if (wanted != MyMunpaData().Joining()) {
        // Kept apart from `wanted`, as the player may tick something else, or reopen the panel,
        // before the answer arrives.
        asked = wanted;
        ClanOrders::SetJoining(asked);
    }
    if (text != MyMunpaData().intro) {
        // If the request reports false, the panel stays open and strTemp keeps its former value. A
        // change of joining has already been sent by then.
        if (!Game().networkMain->MunpaIntroNotice(CP_Munpa_Set_Str::Introduction, text)) return;
        strTemp = text;
    }
    Close();
}
void Control_Management::MethodResult() {
    GameScreen::Toast(GameMain::GetAutoTranslate("Control_Management.MethodResult.120.56"), true);
    MyMunpaData().SetJoining(asked);
    wanted = asked;
    SetManage();
}
void Control_Management::MunpaIntroModifyResult() {
    MyMunpaData().intro = strTemp;
    Clan().Text_Info_Intro->SetText(TypedText(strTemp));
    GameScreen::Toast(GameMain::GetAutoTranslate("Control_Management.MunpaIntroModifyResult.152.56"), true);
}

void Control_Management::ClickManage() {
    Clan().ClickBreakUp();
}
