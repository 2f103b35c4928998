/*
 * Sets up the older windows, keeps them in one layer, and reacts to map changes, taps and the
 * buttons of the older screen. The fields described to COMPONENT serve as the list of windows:
 * WindowNamed looks one up by name, and Windows takes those that exist, minus PartsThatStay.
 * LayWindowsInto creates windowLayer, without which VeilWindows only records who wants the windows
 * hidden. UIInit reads the player's choice of screen, and MapEntered clears away what belonged to
 * the last map. Step waits for the end of a touch and then closes the small windows that
 * CloseWithNextTap has registered.
 */
#include "ui/older/PlayUIManager.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/rules/RideRules.h"
#include "game/rules/SignOutRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Settings.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/hud/dialogs/ConfirmManager3.h"
#include "ui/login/LoginDialogs.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/ConfirmManager_Review.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/CastleWarpUIContainer.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/older/chat/OlderGmOrders.h"
#include "ui/older/death/RestoreUIContainer.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/dungeons/TrainingCaveUI.h"
#include "ui/older/events/AttendUIContainer.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/RestoreEventUIContainer.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/items/ItemsUseContainer.h"
#include "ui/older/items/NameChangeUIContainer.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/older/relics/RelicUIContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/screen/ReconnectUICon.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/settings/SettingUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/BuffListUIContainer.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/social/FriendUIContainer.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/older/social/PartyUIContainer.h"
#include "ui/older/social/RankUIContainer.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/DefineCost.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "ui/settings/SaveModeItems.h"
#include "world/Character.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Windows and WindowNamed see only the fields described here, so a new window must be added to
// this list as well as to the class. NpcTalkUIContainer_ is left out, since it belongs to
// UIManager and is fetched in UIInit.
COMPONENT(PlayUIManager, Component,
          FIELDS(EquipStatUIContainer_, InvenUIContainer_, ItemDetailUIContainer_, NpcShopUIContainer_,
                 ChattingUIContainer_, SkillUIContainer_, SkillShopUIContainer_, BuffListUIContainer_,
                 EightStoneUIContainer_, SinSuUIContainer_, SinSuQuickUIContainer_, MailUIContainer_,
                 ExchangeUIContainer_, QuestUIContainer_, FriendUIContainer_, EventUIContainer_, CashShopUIContainer_,
                 SettingUIContainer_, KillingBookUIContainer_, DungeonUIContainer_, ItemMakeUIContainer_,
                 WorldMpaUIContainer_, RankUIContainer_, CastleUIContainer_, CastleWarpUIContainer_,
                 RestoreUIContainer_, RelicUIContainer_, ItemMakeAcquireInfo_, AttendUIContainer_,
                 RestoreEventUIContainer_, QuickSettingUIContainer_, ItemsUseContainer_, BuJeogUIContainer_,
                 NameChangeUIContainer_, ReconnectUICon_, ConfirmManager_, ConfirmManager2_, ConfirmManager3_,
                 ConfirmManager_Request_, ConfirmManager_Review_, PartyDungeonConfirm_, ConfirmManager_RewardItem_,
                 ConfirmManager_RewardItem2_, ConfirmManager_StatResult_, RandomResultUIContainer_, SimpleAlarmManager_,
                 NoticeAlarmManager_, ItemIconSimpleExplain_, TutorialUIContainer_, MainUIContainer_, BadgeManager_,
                 LeftTabUIContainer_, MiniMapContainer_, QuickViewUIContainer_, PartyUIContainer_, ItemUpgradeTry_,
                 Panel_BG_SaveMode_, TopRightUI_InnerMain, CelebrateEffCon, Button_MainUIOn, Image_OlderScreen),
          ACTIONS(AllUIOff, MenuClick, ClickMainUIOn, Logout, HorseRide, Zoom, SinSuCollectionCheck, ClickOlderScreen,
                  WorldMapOpen, ItemMakeClick, EightStoneUIOpen, SinSuUIOpen, RelicUIOpen, SinSuQuickUIOpen,
                  DangunClick, QuickSettingClick, InvenOpen, Equip_StatOpen, SkillOpen, BuffListOpen, FriendUIOpen,
                  KillingBookOpen, CastleOpen, CastleWarpOpen, DungeonUIOpen, ChatOpen, QuestOpen, MailUIOpen,
                  RankUIOpen, EventUIOpen, SettingUIOpen, AttendUIOpen, GetCashShopInfo, ExchangeUIOpen, NpcShopClick,
                  MunpaUIOpen, DogamUIOpen, BuJeogUIOpen))

// --- The described fields

// Null if the layout doesn't have that part, or if it isn't a component.
static Ref<Component> PartIn(const FieldInfo& field, const PlayUIManager& root) {
    return dynamic_cast<Component*>(field.Type->Read ? field.Type->Read(field.In(root)) : nullptr);
}
Ref<Component> PlayUIManager::WindowNamed(std::string_view name) {
    const FieldInfo* field = ClassInfo::Of(*this).FindField(name);
    // Only a name that isn't described is logged as an error. A described window that the layout
    // lacks gives null without a message.
    if (!field) Log::Error("There is no older window {}", name);
    return field ? PartIn(*field, *this) : nullptr;
}
// A component that is described above but missing from this list counts as a window in Windows.
// New dialogs and fixed parts of the screen therefore belong here.
List<Ref<Component>> PlayUIManager::PartsThatStay() const {
    return {
        // Questions, results and messages
        ConfirmManager_,
        ConfirmManager2_,
        ConfirmManager3_,
        ConfirmManager_Request_,
        ConfirmManager_Review_,
        PartyDungeonConfirm_,
        ReconnectUICon_,
        ConfirmManager_RewardItem_,
        ConfirmManager_RewardItem2_,
        ConfirmManager_StatResult_,
        RandomResultUIContainer_,
        SimpleAlarmManager_,
        NoticeAlarmManager_,
        ItemIconSimpleExplain_,
        TutorialUIContainer_,
        // Parts of the screen, and small panels over it
        MainUIContainer_,
        BadgeManager_,
        LeftTabUIContainer_,
        MiniMapContainer_,
        QuickViewUIContainer_,
        PartyUIContainer_,
        Panel_BG_SaveMode_,
        // This one ends by itself or by its button
        ItemUpgradeTry_,
    };
}
List<Ref<Component>> PlayUIManager::Windows() const {
    const List<Ref<Component>> others = PartsThatStay();
    List<Ref<Component>> windows;
    // The list is built anew with each call, in the order of the description, and null parts are
    // left out, so callers needn't check its entries.
    for (const FieldInfo& field : ClassInfo::Of(*this).Fields)
        if (const Ref<Component> part = PartIn(field, *this); part && !others.Contains(part)) windows.Add(part);
    return windows;
}

// --- Start

void PlayUIManager::Started() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    DEFINE_COST::Read(defines);
    for (const Ref<SceneObject>& part : {CelebrateEffCon, Button_MainUIOn}) ShowPart(part, false);
    ShowPart(Panel_BG_SaveMode_, false);
    // This also calls ShowOlderScreen, before UIInit has read the player's choice; UIInit
    // therefore calls it again.
    InnerMainOff();
    // The define table names these only while they are open, so the value behind the name says nothing.
    bJinAgSanMapOpen = defines.Has("bJinAgSanMapOpen");
    bCastleSystemOpen = defines.Has("bCastleSystemOpen");
    bKoreaStraitMapOpen = defines.Has("bKoreaStraitMapOpen");
    bIzuharaMapOpen = defines.Has("bIzuharaMapOpen");
    hukuokaMapOpen = defines.Has("hukuokaMapOpen");
}

void PlayUIManager::LayWindowsInto(const Ref<SceneObject>& layer) {
    // One group for all windows lets VeilWindows hide them together without touching the state of
    // each.
    windowLayer = layer->AddComponent<CanvasGroup>();
    // The menu goes first. Each window in the loop is then put in front of it as first sibling,
    // which leaves the menu at the end until its place is set below.
    if (TopRightUI_InnerMain) TopRightUI_InnerMain->SetParent(layer, Keep::Local);
    // Counting down keeps the indices valid while children leave this object. As each one becomes
    // the first sibling, the order is kept: of A, B and C, C moves first, then B goes before it,
    // then A before both.
    for (int i = Object().ChildCount() - 1; i >= 0; --i) {
        const Ref<SceneObject> window = Object().Child(i);
        // The main screen stays where it is, so it lies outside the layer and veiling the windows
        // doesn't hide it.
        if (MainUIContainer_ && window.Get() == &MainUIContainer_->Object()) continue;
        window->SetParent(layer, Keep::Local);
        window->SetAsFirstSibling();
    }
    // The menu lies above the windows, and below the tutorial, questions and messages.
    if (TopRightUI_InnerMain && TutorialUIContainer_)
        TopRightUI_InnerMain->SetSiblingIndex(TutorialUIContainer_->Object().SiblingIndex());
}

void PlayUIManager::VeilWindows(const Ref<SceneObject>& by, bool on) {
    // `by` is removed even when it is about to be added again, so it is listed once at most and a
    // single call with false releases it. Entries that have become null go too, or they would keep
    // the windows hidden.
    veiledBy.RemoveAll([&](const Ref<SceneObject>& each) { return !each || each == by; });
    if (on) veiledBy.Add(by);
    if (!windowLayer) return;
    // If A and B both veil the windows and A lets go, the list still holds B and the alpha stays
    // 0. It returns to 1 when B lets go as well.
    windowLayer->SetAlpha(veiledBy.Empty() ? 1 : 0);
    // Touches follow the alpha, so that windows nobody can see don't react to them.
    windowLayer->SetTakesTouches(veiledBy.Empty());
}

void PlayUIManager::UIInit() {
    Game().networkMain->GetCastleInfo();
    if (MainUIContainer_) MainUIContainer_->StartMainUI();
    if (LeftTabUIContainer_) LeftTabUIContainer_->StartSet();
    NpcTalkUIContainer_ = UIManager::instance->NpcTalkUIContainer_; // the older and the newer windows share this one
    // Any stored number but 0 means the older screen. The choice must be known before the next
    // line shows the parts that go with it.
    Game().isOlderScreen = Preferences().GetInt(OlderScreenKey) != 0;
    ShowOlderScreen();
}
void PlayUIManager::MapEntered() {
    // The checks of the map further down ask for the current one, so this function must be called
    // after the map has changed.
    AllUIOff();                            // the windows would cover the new place
    // PartsThatStay names this panel, so it isn't among Windows and is hidden separately.
    ShowPart(PartyDungeonConfirm_, false); // the player can't go there from his new place
    // What a question was about has stayed behind: a window that was open, or the way out of the last place.
    if (IsShown(ConfirmManager_) && IsShown(ConfirmManager_->Button_Cancel)) ConfirmManager_->ClickCancel();
    const Ref<TrainingCaveUI> cave = TrainingCaveUI::OfScreen();
    // Outside the training cave no floor applies, so the number from the last visit is cleared.
    if (cave && !IsOnMap(enum_MapType::TrainingCave)) cave->CaveFloor = 0;
    // The repetition begun on the last map is ended first. Otherwise it would go on after the
    // player has left a castle, or run beside a new one.
    CancelDelayed("ShowWhatIsFoughtFor");
    ShowOlderScreen();
    // The name given here is the one that CancelDelayed uses above, so both have to change
    // together.
    if (IsOnCastleMap()) Repeat("ShowWhatIsFoughtFor", 1, 1, [this] { ShowWhatIsFoughtFor(); });
    // Nobody can hunt automatically in exile, so switches that were on at arrival are released.
    if (IsInExile()) UIManager::instance->BaseScreenUI_->ReleaseAllToggle();
}

// --- What each tap does: in villages it uses the quick slots, and it closes small windows

// For one of the quick settings: in villages the quick slots are used automatically only while somebody plays.
static void UseSlotsInVillage() {
    GameMain& game = Game();
    // The order matters: AutoManager_ may still be null and the settings may still be empty, and
    // ValueOf is asked only after both checks.
    const bool isWanted = IsInVillage() && game.AutoManager_ && !game.uSettings.Empty() &&
                          OlderSettings::ValueOf(QuickSetting_Option::BUFF) == OlderSettings::BuffsWhilePlaying;
    if (isWanted) game.AutoManager_->BujeogAndQuickSlotAuto();
}
void PlayUIManager::Step() {
    const auto& touches = Input::Presses();
    // Only the first touch counts, and only in the frame in which it ends, so one tap acts once
    // however long the finger was down. How far it moved isn't checked: the end of a drag counts
    // as well.
    if (touches.Empty() || touches[0].Phase != TouchPhase::Ended) return;
    UseSlotsInVillage();
    CloseTapWindows();
}

void PlayUIManager::CloseTapWindows() {
    // These three have their explanations closed with each tap and needn't register with
    // CloseWithNextTap.
    if (IsShown(AttendUIContainer_)) AttendUIContainer_->SimpleExplainOff();
    if (ItemIconSimpleExplain_) ItemIconSimpleExplain_->SimpleExplainOff();
    if (IsShown(SkillShopUIContainer_)) SkillShopUIContainer_->SimpleExplainOff();
    // The actions run from a copy, after the entries have left tapWindows. An action may thus call
    // CloseWithNextTap itself without disturbing the loop, and what it registers stays for the
    // following tap.
    const List<TapWindow> open = tapWindows;
    // A window registered in frame 100 survives a touch that ends in frame 100, because that is
    // the tap that opened it. A touch that ends in frame 130 closes it.
    const auto mayClose = [](const TapWindow& window) { return window.OpenedIn != Clock::FrameNumber(); };
    tapWindows.RemoveAll(mayClose);
    // An entry whose owner is gone has been removed with the others, and its action is skipped.
    for (const TapWindow& window : open)
        if (mayClose(window) && window.Owner) window.Owner->RunAction(window.Close);
}
void PlayUIManager::CloseWithNextTap(Component& owner, const char* action) {
    // Registering the same action of the same owner again replaces the old entry. The action then
    // runs once, and the frame is that of the latest opening. Different actions of one owner are
    // kept side by side.
    tapWindows.RemoveAll(
        [&](const TapWindow& window) { return window.Owner.Get() == &owner && window.Close == action; });
    tapWindows.Add({&owner, action, Clock::FrameNumber()});
}

// --- The menu

void PlayUIManager::MenuClick() {
    if (IsShown(TopRightUI_InnerMain))
        InnerMainOff();
    else
        InnerMainOn();
}
void PlayUIManager::InnerMainOn() {
    // The newer menu is closed first, so that the two menus aren't open together.
    if (const auto screen = MainScreen(); screen && IsShown(screen->MenuCon)) screen->MenuActive(false);
    ShowPart(TopRightUI_InnerMain, true);
    LendTopBar(nullptr); // some windows close without moving the bar back
    if (MainUIContainer_) MainUIContainer_->FollowStatus(true);
    // This comes after the menu is shown, because ShowOlderScreen leaves out parts where a menu
    // stands. InnerMainOff keeps the same order for the opposite reason: the parts can return once
    // the menu is hidden.
    ShowOlderScreen();
}
void PlayUIManager::InnerMainOff() {
    ShowPart(TopRightUI_InnerMain, false);
    if (MainUIContainer_) MainUIContainer_->FollowStatus(false);
    ShowOlderScreen();
}
void PlayUIManager::WorldMapOpen() {
    if (MiniMapContainer_) MiniMapContainer_->WorldMapOpen();
}

void PlayUIManager::ClickMainUIOn() {
    // The button acts only while the main screen is hidden, so a tap at another time changes
    // nothing.
    if (MainUIContainer_ && !IsShown(MainUIContainer_)) OlderGmOrders::EndFilming();
}

// --- Leaving

void PlayUIManager::Logout() {
    // The reason is looked for before the question, so a player who can't sign out now gets a
    // toast with the reason, and the menu stays open.
    if (const std::string why = WhyNotSignOut("PlayUIManager.Logout.1259.73"); !why.empty()) return OlderToastText(why);
    InnerMainOff(); // the menu would cover the question
    // The function returns while the question is still open; the answer arrives in
    // Logout_ConfirmRecive, and only a yes signs the player out.
    OlderQuestion(Words("PlayUIManager.Logout.1265.42"), {this, &PlayUIManager::Logout_ConfirmRecive});
}
void PlayUIManager::Logout_ConfirmRecive(bool bConfirm) {
    Log::Info("Logout_ConfirmRecive : {}", bConfirm);
    if (bConfirm) Game().Logout();
}
void PlayUIManager::GoCharSelect_ConfirmRecive(bool bConfirm) {
    Log::Info("GoCharSelect_ConfirmRecive : {}", bConfirm);
    if (bConfirm) Game().GoCharSelect();
}

// --- Buttons of the older screen

void PlayUIManager::Zoom() {
    // Without a camera the button does nothing.
    if (const auto& camera = Game().basicCameraFollow) camera->Zoom();
}

void PlayUIManager::HorseRide() {
    GameMain& game = Game();
    // This applies to getting on and getting off alike.
    if (game.playerControl->IsStun() || IsMountResting()) return;
    // Getting off is handled before the check of the place, so a player who is already riding can
    // dismount even where mounting isn't allowed.
    if (OwnCharacter()->IsHorse()) return game.networkMain->SendRide(RideOrder::GetOff);
    // A layout without the minimap skips this check, and the request is sent all the same.
    if (MiniMapContainer_ && !MiniMapContainer_->ClickRideableCheck()) return;
    // From here on the player is getting on, so the act button and the automatic mode are released
    // before the request goes out. Getting off has returned above and leaves both alone.
    game.playerControl->SetActButton(false);
    if (MainUIContainer_) MainUIContainer_->ReleaseAuto();
    game.networkMain->SendRide(RideOrder::GetOn);
}
