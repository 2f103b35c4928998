/*
 * Shows small windows that each ask, tell or offer one thing. The tax window keeps the chosen
 * share-out in currentSet, has it confirmed a second time through UIManager, sends it and then
 * blocks its own button while Step counts the seconds down. The two notices get their words from
 * PushOpen, and their buttons either show a longer text or send a request. The level window
 * remembers which window it leads to and, when closed unanswered, hands that on to the main
 * screen.
 */
#include "ui/hud/dialogs/SmallPopups.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/messages/StatMessage_Management.h"
#include "world/control/Fighting.h"

COMPONENT(UICon_Confirm_Distribution, UICon,
          FIELDS(_Text_Title, _Text_Content, _Text_Warnning, _Text_MasterOnly, _Text_Equality, Obj_checkMark,
                 _Image_CoolTime, _Image_Confirm, _fCoolTime),
          ACTIONS(ClickCheckBox, ClickConfirm))
COMPONENT(PushedNotice, UICon, FIELDS(Text_Title, Text_Content), ACTIONS())
COMPONENT(UICon_Confirm_Push, PushedNotice, FIELDS(), ACTIONS(ClickConfirm))
COMPONENT(UICon_Confirm_DPSDungeonStart, PushedNotice, FIELDS(), ACTIONS(ClickConfirm, EscapeClose))
COMPONENT(UICon_Confirm_LevelPopUp, UICon, FIELDS(Text_Title, Text_Name, _Image_Main), ACTIONS(ClickFunction))
COMPONENT(ListItem_Acquire, Component, FIELDS(Text_Target, Text_Where), ACTIONS())
COMPONENT(Listitem_RegistListName, ListItem, FIELDS(_Text_Name), ACTIONS())

// --- Taxes

void UICon_Confirm_Distribution::Open(int iCastleIndex) {
    _iCastleIndex = iCastleIndex;
    const std::pair<Ref<Text>, const char*> texts[] = {{_Text_Title, "UI.MUNPA_DISTRIBUTION.TITLE"},
                                                       {_Text_Content, "UI.MUNPA_DISTRIBUTION.CONTENT"},
                                                       {_Text_Warnning, "UI.MUNPA_DISTRIBUTION.WARNNING"},
                                                       {_Text_MasterOnly, "UI.MUNPA_DISTRIBUTION.MASTER_ONLY"},
                                                       {_Text_Equality, "UI.MUNPA_DISTRIBUTION.EQUALITY"}};
    for (const auto& [label, key] : texts) label->SetText(GameMain::GetTranslationFile(key));
    // These two labels are laid out again at once, which has to come after the loop above, or they
    // would be measured with their former words.
    for (const Ref<Text>& label : {_Text_MasterOnly, _Text_Equality}) label->Object().Rectangle()->RebuildNow();
    // Opening doesn't clear currentSet, so a choice from the last time still counts and the button
    // has to be lit to match it.
    SetLit(_Image_Confirm, currentSet != PrepareSet::None);
    UICon::Open();
}

void UICon_Confirm_Distribution::ClickCheckBox(int type) {
    const PrepareSet wanted = static_cast<PrepareSet>(type);
    // A press on the ticked type clears it, and a press on another type moves the choice there
    // without clearing first.
    currentSet = wanted == currentSet ? PrepareSet::None : wanted;
    // Ticks are matched by index with the number of the choice, so Obj_checkMark must keep the
    // order of PrepareSet, and at most one of them is lit.
    for (int i = 0; i < Obj_checkMark.Count(); ++i) ShowPart(Obj_checkMark[i], i == ToInt(currentSet));
    SetLit(_Image_Confirm, currentSet != PrepareSet::None);
}

void UICon_Confirm_Distribution::ClickConfirm() {
    if (!_bConfirm) return ToastWords("UI.SIEGE.ERROR.MSG.19"); // the last one was a moment ago
    if (currentSet == PrepareSet::None) return ToastWords("UICon_Confirm_Distribution.ClickConfirm.73.60");
    // Nothing is sent yet: ConfirmPrepare gets the answer and does the sending.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &UICon_Confirm_Distribution::ConfirmPrepare},
                                          GameMain::GetAutoTranslate("UICon_Confirm_Distribution.ClickConfirm.77.82"));
}
void UICon_Confirm_Distribution::ConfirmPrepare(bool confirm) {
    // The choice is read when the answer comes, not when the question was asked, so it is checked
    // for None once more.
    if (!confirm || currentSet == PrepareSet::None) return;
    Game().networkMain->SendMunpaCastleTariffDistribution(_iCastleIndex, ToInt(currentSet));
    // The wait begins with the sending, whatever the server answers. From here ClickConfirm only
    // shows a toast until Step sets _bConfirm again.
    _bConfirm = false;
    _fCurrentTime = _fCoolTime;
    Close();
}
void UICon_Confirm_Distribution::Step() {
    if (_bConfirm) return;
    _fCurrentTime -= Clock::FrameTime();
    _bConfirm = _fCurrentTime <= 0;
    // The fill is the part of the wait that is left: with 2 seconds in all and 1.5 still to go it
    // is 0.75. At the end it is set to 0 outright, since the time left may have dropped below
    // zero.
    _Image_CoolTime->SetFillAmount(_bConfirm ? 0 : _fCurrentTime / _fCoolTime);
}

// --- Notices

void PushedNotice::PushOpen(const std::string& strTitle, const std::string& strContent) {
    Open();
    Text_Title->SetText(strTitle);
    Text_Content->SetText(strContent);
}
void UICon_Confirm_Push::ClickConfirm() {
    // The short text comes first, then an empty line, then the body. PushOpen doesn't set
    // _strBody, so whoever opens the notice has to fill it.
    const std::string whole = Text_Content->GetText() + "\n\n" + _strBody;
    Close();
    // With one button there is nothing to decide, so the answer is dropped.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, [](auto&&...) {},
                                          {.Content = whole, .Title = Text_Title->GetText()});
}
void UICon_Confirm_DPSDungeonStart::ClickConfirm() {
    Game().networkMain->SendDPSDungeonStart();
}

// --- A new level

// The player fights, writes, or looks at what he has won.
static bool IsBusy() {
    const auto shows = [](enum_UICon kind) { return UIManager::instance->IsUIConActive(kind); };
    return IsFightingOrHunting() || InputField::Focused() || shows(enum_UICon::UICon_Chat) ||
           shows(enum_UICon::UICon_Confirm_Reward) || shows(enum_UICon::UICon_Control_Coop_FieldBoss);
}
void UICon_Confirm_LevelPopUp::Open(int iIndex) {
    const _TextData_LevelPopUp* row = TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp.Get(iIndex);
    // An unknown index changes nothing: a window that is already open stays as it is.
    if (!row) return;
    // This must come before the new index is stored, because Close offers whatever _iOpenUI_Index
    // holds. The other way round, the earlier window would never reach the button.
    if (Object().ActiveSelf()) Close(); // the one before stays on the main screen's button
    _iOpenUI_Index = row->iOpenUI_Index;
    // For a busy player the window isn't opened at all. The check below then finds it inactive,
    // and Close puts the new content on the button straight away.
    if (!IsBusy()) Open();
    const bool isSeen = Object().ActiveSelf(); // nothing opens while the battery is saved
    if (!isSeen) return Close();               // it waits on that button, too
    Text_Name->SetText(row->strContent_Name);
    _Image_Main->SetSprite(UIManager::instance->GetSprite(row->strImage_Name, AtlasType::BundleUIAtlas));
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->statMessage_Management) screen->statMessage_Management->StepAside();
}
void UICon_Confirm_LevelPopUp::ClickFunction() {
    UICon::Close(); // for good: its own way leaves it on the main screen's button
    BaseScreenUI::OpenContent(_iOpenUI_Index);
}
void UICon_Confirm_LevelPopUp::Close() {
    UICon::Close();
    // The offer is made here, so closing by this method always leaves a way back as long as there
    // is a main screen. Without one the window just closes.
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->OfferContent(_iOpenUI_Index);
}

void Listitem_RegistListName::SetName(const std::string& name, const Color& color) {
    _Text_Name->SetText(name);
    _Text_Name->SetColor(color);
}
