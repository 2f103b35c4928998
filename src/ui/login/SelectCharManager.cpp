/*
 * Lists the characters of the player on a server, shows the details of the chosen one, and starts
 * creating, deleting, restoring or entering the game with a character. SetListItem fills the rows
 * from m_dicCharInfo, whose keys are slot numbers from 1, and Choose marks a row and hands its
 * number to SetSelectChar. That method keeps the number in SelectCharNum and the record in
 * _SelectChar_Cashing, then updates texts, character view and background. Deleting and GameStart
 * look the record up again through Chosen, while WhoEnters takes the kept one. Enabled arms the
 * entrance animation for the next choice, and Disabled puts the moved buttons and panels back.
 */
#include "ui/login/SelectCharManager.h"

#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/player/PlayData.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/enums/GameState.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginJobs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectServerManager.h"

COMPONENT(SelectCharListItem, Component,
          FIELDS(SCManager, ActiveCon_Selected, ActiveCon_NotSelected, ActiveCon_NotChar, Image_Job, Image_Job_N,
                 Image_Lock, Image_Add, Text_LV, Text_LV_N, Text_Name, Text_Name_N, _Text_Lock, _Text_Add),
          ACTIONS(SelectChar))
COMPONENT(SelectCharManager, CharacterPanel,
          FIELDS(ListItem_Char, Button_Type1_Connect, Image_Job, Image_JobMaterial, _Button_Back, _SelectPanelCon,
                 Text_Name, Text_Guild, Text_Job, Text_Job_En, Text_LV, Text_LastAccess, Text_LastPlace, Text_MakeTime,
                 Text_Delete, Text_DeleteInfo, Button_Delete, DeleteCharInfoCon, DetailCon, _InkParticle),
          ACTIONS(SelectInfoView, HideOthers, GameStart, CharDelete, Close, InitListItem))
OPTIONAL(SelectCharManager, InitListItem)

namespace {
void TellPlayer(const char* key) {
    LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, Words(key),
                                     LoginUIMnanger::LogAnswer("SelectChar_ConfirmRecive"));
}
// How far the two buttons move when they come in from outside the screen; they leave the same way.
constexpr float ConnectComesUp = 255, BackComesDown = -100;
// The move is relative to where the button stands, so coming in by 255 and leaving by -255 cancel
// out. Repeating one of them without the other would shift the button further.
void MoveButton(const Ref<RectTransform>& button, float y, float delay) {
    Tween::MoveBy(button, {0, y}, 0.35f).With(Ease::OutCubic).After(delay);
}
void FadeIn(const Ref<Graphic>& element) {
    // An older fade must end first, or both would write the alpha of the same element.
    Tween::KillOf(element);
    element->SetAlpha(0);
    Tween::Fade(element, 1, 0.35f).After(0.5f);
}
void FadeOut(const Ref<Graphic>& element) {
    Tween::KillOf(element);
    // Starts from full alpha, so an element that was still fading in jumps to visible before it
    // fades.
    element->SetAlpha(1);
    Tween::Fade(element, 0, 0.35f);
}
} // namespace

SelectCharInfo::SelectCharInfo(const SP_CharINFO& packet) {
    const CharSelect& info = packet.charInfo;
    charunique = info.charunique;
    pcid = info.pcIndex;
    charJob = info.charJob;
    charGender = info.charGender;
    charLv = info.charLv;
    Name = info.name;
    gName = info.gName;
    deleteTimeStamp = info.uDeleteTime;
    uMakeTimeStamp = info.uMakeTime;
    uSaveTimeStamp = info.uSaveTime;
    uMapID = info.uMapID;
    uPos = info.uPos;
    // Find gives a pointer to the stored pointer, hence the two steps to reach the quest. An
    // unknown quest index gives episode 0.
    auto* const* quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Find(info.iMainQuestIndex);
    iEpisode = quest ? (*quest)->iEpisodeIndex : 0;
}

// --- Rows

void SelectCharListItem::SelectChar() {
    SCManager->SelectChar(CharNum);
}
void SelectCharListItem::Show(Look look) {
    ActiveCon_Selected->SetActive(look == Look::Chosen);
    ActiveCon_NotSelected->SetActive(look == Look::Other);
    ActiveCon_NotChar->SetActive(look == Look::NoCharacter);
}

void SelectCharManager::InitListItem() {
    for (const auto& row : ListItem_Char) row->Object().SetActive(false);
}
void SelectCharManager::SetListItem(int CharSlotCnt) {
    ScrollRect->SetVerticalPosition(1);
    for (int i = 0; i < ListItem_Char.Count(); ++i) FillRow(i, CharSlotCnt);
    constexpr int First = 1; // chosen when the list opens
    Choose(First);
}

// Rows count from 0 and slots from 1. With 3 slots and characters in slots 1 and 2, rows 0 and 1
// show them, row 2 is an empty slot, and the rows from 3 on are locked.
void SelectCharManager::FillRow(int row, int slots) {
    SelectCharListItem& item = *ListItem_Char[row];
    const Color name{1, 0.91f, 0.45f, 1};
    const float pale = 0.71f;
    item.CharNum = SelectCharListItem::Locked;
    // The colours are set back for each filling, because ShowCharacter recolours the labels of a
    // character that waits for deletion.
    item.Text_Name->SetColor(name);
    item.Text_Name_N->SetColor(name.WithAlpha(pale));
    item.Text_LV->SetColor(Color::White);
    item.Text_LV_N->SetColor(Color::White.WithAlpha(pale));

    // Rows beyond the slots skip the lookup, so they are shown as locked even if a record with
    // that number exists.
    const auto* found = row < slots ? m_dicCharInfo.Find(row + 1) : nullptr;
    if (!found) return item.ShowSlot(row >= slots);
    item.CharNum = row + 1;
    item.ShowCharacter(**found);
}

void SelectCharListItem::ShowSlot(bool isLocked) {
    CharNum = isLocked ? Locked : Empty;
    Show(Look::NoCharacter);
    Image_Lock->Object().SetActive(isLocked);
    _Text_Lock->Object().SetActive(isLocked);
    Image_Add->Object().SetActive(!isLocked);
    _Text_Add->Object().SetActive(!isLocked);
}

// Fills both sets of labels, for the chosen and the unchosen look, so a later choice only has to
// switch between them with Show.
void SelectCharListItem::ShowCharacter(const SelectCharInfo& who) {
    bool isLeaving = who.deleteTimeStamp != 0;
    std::string shownName = PlayerText(who.Name) + (isLeaving ? Words("UI.CHAR.SELECT.WAIT.DELETE") : "");
    std::string level = Words("UI.CHARINFO.FAME") + " " + LevelOfPlayerText(who.charLv, PlayerLevel::Named);
    for (const auto& label : {Text_Name, Text_Name_N}) label->SetText(shownName);
    for (const auto& label : {Text_LV, Text_LV_N}) label->SetText(level);
    if (isLeaving)
        for (const auto& label : {Text_Name, Text_Name_N, Text_LV, Text_LV_N})
            label->SetColor(TextColours::OfState(false));
    // For an unknown job the icons of the previous filling stay.
    if (const LoginJob* job = LoginJob::Find(who.charJob))
        for (const auto& image : {Image_Job, Image_Job_N}) image->SetSpriteName(job->Texts.Icon);
}

void SelectCharManager::SelectChar(int CharNum) {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // Stands before the other checks, so during the event a press on an existing character is
    // refused too once one has been created.
    if (login.bSetNickEvent() && login.CreatedCharCnt() != 0) return TellPlayer("UI.CREATE.CHAR.ERROR.MSG.2");
    // Must come before the next check: a locked row has no record either and would otherwise lead
    // to character creation.
    if (CharNum == SelectCharListItem::Locked) return TellPlayer("UI.CHAR.SELECT.ERROR.MSG.1");
    if (!m_dicCharInfo.Contains(CharNum)) return MoveCharacterCreate();
    PlayLoginSound("Sound_UI_CharacterSelect");
    PlayLoginSound("Sound_UI_CharacterSelect_Wind");
    Choose(CharNum);
}
// SetListItem calls this directly, so opening the list marks a character without the sounds and
// checks of SelectChar.
void SelectCharManager::Choose(int CharNum) {
    for (const auto& row : ListItem_Char)
        if (row->CharNum > 0)
            row->Show(row->CharNum == CharNum ? SelectCharListItem::Look::Chosen : SelectCharListItem::Look::Other);
    SetSelectChar(CharNum);
}

void SelectCharManager::MoveCharacterCreate() {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    // `login` refers to the manager itself and not to a local variable, so the callback can still
    // use it after this method has returned.
    login.Cover(0, 1, 0.5f, [this, &login] {
        // The player may have left the list while the cover was fading; creation must not open
        // then.
        if (!Object().ActiveSelf()) return;
        login.LoginUI_CreateChar->SetActive(true);
        login.CreateCharManager_->Open();
        login.CreateCharManager_->FadeInOut();
        Object().SetActive(false);
    });
}

// --- Details

std::shared_ptr<SelectCharInfo> SelectCharManager::Chosen() const {
    // The caller gets shared ownership, so the record stays valid even if the dictionary is
    // refilled meanwhile. Null means that nothing is chosen or that the slot has no record any
    // more.
    const auto* found = SelectCharNum > 0 ? m_dicCharInfo.Find(SelectCharNum) : nullptr;
    return found ? *found : nullptr;
}

// The one list for hiding, fading in and fading out. An element added here takes part in all
// three.
List<Ref<Graphic>> SelectCharManager::Details() const {
    return {Text_Name,       Text_Guild,     Text_Job,      Text_Job_En, Text_LV,
            Text_LastAccess, Text_LastPlace, Text_MakeTime, Image_Job,   Image_JobMaterial};
}
void SelectCharManager::SelectInfoView() {
    for (const Ref<Graphic>& element : Details()) FadeIn(element);
    // The effect may still be active from the last choice; switching it off and on makes it start
    // anew.
    _InkParticle->SetActive(false);
    _InkParticle->SetActive(true);
}

void SelectCharManager::SetSelectChar(int charNum) {
    const auto* found = charNum > 0 ? m_dicCharInfo.Find(charNum) : nullptr;
    // Without a record for that slot, the earlier choice and its details stay.
    if (!found) return;
    const SelectCharInfo& who = **found;
    SelectCharNum = charNum;
    _SelectChar_Cashing = *found;
    // The texts are written before BringInDetails, so what fades in already belongs to the new
    // character.
    WriteDetails(who);

    Ref<LoginCharView> view = LoginUIMnanger::instance->LoginCharView_;
    view->Object().SetActive(true);
    view->SetCharacter(who.pcid, charNum, LoginCharView::Pose::Comes);
    SetCharBg(who.charJob);
    BringInDetails();
    // A new choice lifts the block that Leave put on going back to the servers.
    _bGameStart = false;
    if (Game()._PlayData) Game()._PlayData->_CurrentEpisode = who.iEpisode;
}

void SelectCharManager::WriteDetails(const SelectCharInfo& who) {
    Text_Name->SetText(PlayerText(who.Name));
    Text_Guild->SetText(who.gName.empty() ? Words("SYSTEM.CHARACTERSELECT.NoneGuild") : ClanText(who.gName));
    // An unknown job leaves the icon, names and material of the character shown before.
    if (const LoginJob* job = LoginJob::Find(who.charJob)) {
        Image_Job->SetSpriteName(job->Texts.Icon);
        Text_Job->SetText(job->Name());
        Text_Job_En->SetText(job->EnglishName());
        Image_JobMaterial->SetSpriteName(job->Texts.Icon);
        Image_JobMaterial->Material = job->Effect;
    }
    Text_LV->SetText(LevelOfPlayerText(who.charLv, PlayerLevel::Named));
    ShowTimes(who);
    ShowDeletion(who);
}

void SelectCharManager::BringInDetails() {
    // A quick second choice could come while the details of the first are still waiting, and they
    // would then fade in twice.
    CancelDelayed("SelectInfoView");
    // Only the first choice after Enabled finds the flag set and plays the entrance; later ones
    // just fade the details. The buttons move by relative steps, so they must come in only once
    // for each opening.
    if (!std::exchange(_bTween, false)) return SelectInfoView();
    // First comes the character, then the details, then the buttons.
    constexpr float untilDetails = 0.5f, untilButtons = 0.8f;
    // The details must be invisible during the wait, since SelectInfoView sets their alpha only
    // when it runs.
    for (const Ref<Graphic>& element : Details()) {
        Tween::KillOf(element);
        element->SetAlpha(0);
    }
    // The wait adds to the one in FadeIn: 0.5 + 0.5, so the details fade from 1.0 to 1.35 after
    // the choice, while the buttons move from 0.8 to 1.15.
    After("SelectInfoView", untilDetails);
    MoveButton(&Button_Type1_Connect->Rectangle(), ConnectComesUp, untilButtons);
    MoveButton(_Button_Back, BackComesDown, untilButtons);
}

void SelectCharManager::ShowTimes(const SelectCharInfo& who) {
    Text_LastAccess->SetText(LastPlayedText(who.uSaveTimeStamp));
    // An unknown map gives null, and the place is then left blank.
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(who.uMapID);
    Text_LastPlace->SetText(map ? map->NameAt(PackedValues::TileOf(who.uPos)) : "");
    Text_MakeTime->SetText(DateTimeText(who.uMakeTimeStamp));
}

// There are three cases: a stamp of 0 is a normal character, a stamp in the future one that can
// still be restored, and a stamp that has passed one that is only waiting to disappear.
void SelectCharManager::ShowDeletion(const SelectCharInfo& who) {
    bool isLeaving = who.deleteTimeStamp != 0;
    // Shown again each time, because the character viewed before may have hidden it in the last
    // case below.
    Button_Delete->SetActive(true);
    Button_Type1_Connect->SetSpriteName(isLeaving ? "UI_Btn1" : "ConnectBtnBg");
    // A pale button is transparent, and would show the garden behind it. So this one is dark.
    Button_Type1_Connect->SetColor(isLeaving ? Color{0.4f, 0.37f, 0.35f, 1} : Color::White);
    Control::SetWordsPale(Button_Type1_Connect->Object(), Button_Type1_Connect->GetComponent<Control>(), isLeaving);
    // The button is an image with its own touch setting, so the dark look alone would not stop a
    // press.
    Button_Type1_Connect->TakesTouches = !isLeaving;
    Text_Delete->SetText(
        Words(isLeaving ? "SYSTEM.CHARACTERSELECT.CancleDeleteCharacter" : "SYSTEM.CHARACTERSELECT.DeleteCharacter"));
    DeleteCharInfoCon->SetActive(isLeaving);
    if (!isLeaving) return;
    if (Game().GetTImestampNowRealTime() < who.deleteTimeStamp) {
        Text_DeleteInfo->SetText(Words("SYSTEM.CHARACTERSELECT.Ready_To_Delete") + " (" +
                                 DateTimeText(who.deleteTimeStamp) + " " + Words("SYSTEM.ETC.DELETE") + ")");
    } else {
        Text_DeleteInfo->SetText(Words("SYSTEM.CHARACTERSELECT.Already_DeletedCharacter_Confirm"));
        Button_Delete->SetActive(false);
    }
}

// --- Deleting and restoring

void SelectCharManager::Reload() {
    LoginUIMnanger::instance->SelectServer();
}

// With an announced count of 3 this turns true at the third record; with 0 it still waits for one.
bool SelectCharManager::IsWhole() const {
    // If there are no characters, the server sends one record that says so.
    return m_dicCharInfo.Count() >= std::max(1, Game()._iCahrCnt);
}

void SelectCharManager::CharDelete() {
    std::shared_ptr<SelectCharInfo> who = Chosen();
    if (!who) return;
    // The time may have run out after ShowDeletion drew the button. Restoring is too late then, so
    // the list is loaded again instead of asking.
    if (who->deleteTimeStamp != 0 && Game().GetTImestampNowRealTime() >= who->deleteTimeStamp) return Reload();
    const char* question = who->deleteTimeStamp == 0 ? "UI.CHAR.DELETE.CONFIRM" : "UI.CHAR.DELETE.CONFIRM.CANCEL";
    LoginUIMnanger::instance->Notice(enum_BtnType::TwoBtn,
                                     GameMain::GetTranslationFile(question, "<CHAR_NAME>", PlayerText(who->Name)),
                                     {this, &SelectCharManager::CharDelete_ConfirmRecive});
    if (who->deleteTimeStamp == 0) PlayLoginSound("Sound_UI_Char_Delete");
}
void SelectCharManager::CharDelete_ConfirmRecive(bool bConfirm) {
    // Looked up again, since the notice was open for a while. The present stamp, not the question
    // that was asked, decides between restoring and deleting.
    std::shared_ptr<SelectCharInfo> who = Chosen();
    if (!bConfirm || !who) return;
    if (who->deleteTimeStamp != 0)
        Game().networkMain->RestoreCharacter(who->charunique);
    else
        Game().networkMain->DeleteCharacter(who->charunique);
}

// --- Into the world, and back

void SelectCharManager::GameStart() {
    std::shared_ptr<SelectCharInfo> who = Chosen();
    if (!who) return TellPlayer("UI.CHAR.SELECT.ERROR.MSG.2");
    // Checked here as well, although ShowDeletion already stops touches on the button for such a
    // character.
    if (who->deleteTimeStamp != 0) return TellPlayer("UI.CHAR.SELECT.ERROR.MSG.3");
    Game().bcharAblilty = true;
    Game().networkMain->SendSelectChar(who->charunique);
}

// Needs an earlier successful SetSelectChar, because the kept record is read without a null check.
CharacterPanel::Entering SelectCharManager::WhoEnters() const {
    const SelectCharInfo& who = *_SelectChar_Cashing;
    return {who.pcid, SelectCharNum, who.charJob, who.charGender == ToInt(PCSex::Woman), false};
}

void SelectCharManager::Leave() {
    // From here on GoBackServerSelect does nothing, until another choice or Disabled clears the
    // flag.
    _bGameStart = true;
    for (const Ref<Graphic>& element : Details()) FadeOut(element);
    Tween::Fade(DetailCon, 0, 0.35f);
    // The panels are only moved aside; Disabled returns them to the places stored in panelPlaces.
    for (const Ref<RectTransform>& panel : _SelectPanelCon) Tween::MoveBy(panel, {650, 0}, 0.35f).With(Ease::OutCubic);
    MoveButton(&Button_Type1_Connect->Rectangle(), -ConnectComesUp, 0);
    MoveButton(_Button_Back, -BackComesDown, 0);
}

void SelectCharManager::GoBackServerSelect() {
    if (_bGameStart) return;
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    login.LoginCharView_->Close();
    Game().BGMProcess("", GameSounds::Faded);
    login.ShowServers(); // after the music was stopped, since some sceneries have their own
    Object().SetActive(false);
    Game().networkMain->UpdateServerState();
    _InkParticle->SetActive(false);
    // Ends a running fade of that panel before it is hidden, so the fade does not go on behind the
    // server list.
    Tween::KillOf(login.LoginPanel_->Image_Panel);
    login.LoginPanel_->Object().SetActive(false);
}

// The resting places are noted before an animation has moved anything. Disabled relies on them,
// and panelPlaces has the same order as _SelectPanelCon.
void SelectCharManager::Created() {
    _ConnetBtn_Pos = Button_Type1_Connect->Rectangle().AnchoredPosition();
    _BackBtn_Pos = _Button_Back->AnchoredPosition();
    for (const Ref<RectTransform>& panel : _SelectPanelCon) panelPlaces.Add(panel->AnchoredPosition());
}
void SelectCharManager::Enabled() {
    // The server screen is hidden four fixed steps later, so for a moment both are active.
    After("HideOthers", 4 * Clock::FixedStep);
    if (LoginUIMnanger::instance) LoginUIMnanger::instance->LoginCharView_->ShowBackground("");
    _bTween = true;
}
void SelectCharManager::HideOthers() {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    if (login.LoginUI_SelectServer) login.LoginUI_SelectServer->SetActive(false);
}
void SelectCharManager::Disabled() {
    CharacterPanel::Disabled();
    // If the player goes back at once, the pending call would otherwise hide the server list that
    // he has just returned to.
    CancelDelayed("HideOthers");
    _bGameStart = false; // he may have to sign in again while the character is on its way
    Tween::KillOf(DetailCon);
    DetailCon->SetAlpha(1);
    for (int i = 0; i < _SelectPanelCon.Count(); ++i) {
        // The tween is ended before the place is set; a running one would move the panel away
        // again. The same order holds for the buttons below.
        Tween::KillOf(_SelectPanelCon[i]);
        _SelectPanelCon[i]->SetAnchoredPosition(panelPlaces[i]);
    }
    Tween::KillOf(Ref<RectTransform>(&Button_Type1_Connect->Rectangle()));
    Tween::KillOf(_Button_Back);
    Button_Type1_Connect->Rectangle().SetAnchoredPosition(_ConnetBtn_Pos);
    _Button_Back->SetAnchoredPosition(_BackBtn_Pos);
}
