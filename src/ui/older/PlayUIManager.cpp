#include "ui/older/PlayUIManager.h"

#include "boot/login/LoginDialogs.h"
#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "handlers/NetworkProcess.h"
#include "map/older/MiniMapContainer.h"
#include "map/older/WorldMpaUIContainer.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/castles/CastleUIContainer.h"
#include "ui/castles/CastleWarpUIContainer.h"
#include "ui/chat/ChattingUIContainer.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/events/AttendUIContainer.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/death/RestoreUIContainer.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/hud/dialogs/ConfirmManager3.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/DefineCost.h"
#include "ui/older/DungeonUIContainer.h"
#include "ui/older/EightStoneUIContainer.h"
#include "ui/older/EquipStatUIContainer.h"
#include "ui/older/EventUIContainer.h"
#include "ui/older/ExchangeUIContainer.h"
#include "ui/older/InvenUIContainer.h"
#include "ui/older/ItemDetailUIContainer.h"
#include "ui/older/ItemIconSimpleExplain.h"
#include "ui/older/ItemMakeAcquireInfo.h"
#include "ui/older/ItemMakeUIContainer.h"
#include "ui/older/ItemsUseContainer.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/PartyDungeonConfirm.h"
#include "ui/older/PartyUIContainer.h"
#include "ui/older/QuestUIContainer.h"
#include "ui/older/QuickSettingUIContainer.h"
#include "ui/older/QuickViewUIContainer.h"
#include "ui/older/RandomResultUIContainer.h"
#include "ui/older/RelicUIContainer.h"
#include "ui/older/RestoreEventUIContainer.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/SchedulePopups.h"
#include "ui/older/SettingUIContainer.h"
#include "ui/older/SinSuUIContainer.h"
#include "ui/skills/BuffListUIContainer.h"
#include "ui/skills/SkillShopUIContainer.h"
#include "ui/skills/SkillUIContainer.h"
#include "ui/social/FriendUIContainer.h"
#include "ui/social/KillingBookUIContainer.h"
#include "ui/social/MailUIContainer.h"
#include "ui/social/RankUIContainer.h"
#include "world/Character.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PlayUIManager, Component,
          FIELDS(ConfirmManager_, ConfirmManager2_, ConfirmManager3_, SimpleAlarmManager_, NoticeAlarmManager_,
                 MainUIContainer_, SkillUIContainer_, SkillShopUIContainer_, BuffListUIContainer_, MailUIContainer_,
                 KillingBookUIContainer_, RankUIContainer_, CastleWarpUIContainer_, AttendUIContainer_,
                 QuickViewUIContainer_, ExchangeUIContainer_, ItemMakeUIContainer_, ItemMakeAcquireInfo_,
                 EightStoneUIContainer_, RandomResultUIContainer_, EventUIContainer_, RestoreEventUIContainer_,
                 RelicUIContainer_, ItemIconSimpleExplain_, ScheduleAndPushCon_, InvenUIContainer_,
                 ItemDetailUIContainer_, EquipStatUIContainer_, ItemsUseContainer_, ConfirmManager_RewardItem_,
                 ConfirmManager_RewardItem2_, ConfirmManager_StatResult_, TopRightUI_InnerMain, CelebrateEffCon,
                 Button_MainUIOn, TileCheckButton, TrailEffObj, SinSuUIContainer_, SinSuQuickUIContainer_,
                 ConfirmManager_Request_, QuestUIContainer_, ChattingUIContainer_, FriendUIContainer_,
                 SettingUIContainer_, QuickSettingUIContainer_, PartyUIContainer_, PartyDungeonConfirm_,
                 RestoreUIContainer_, BadgeManager_, CastleUIContainer_, DungeonUIContainer_),
          ACTIONS(AllUIOff, MenuClick, ClickMainUIOn, Logout, Zoom, CheckTile, HorseRide, ItemMakeClick,
                  EightStoneUIOpen, SinSuUIOpen, RelicUIOpen, SinSuQuickUIOpen, DangunClick, QuickSettingClick,
                  InvenOpen, Equip_StatOpen, SkillOpen, BuffListOpen, FriendUIOpen, KillingBookOpen, CastleOpen,
                  CastleWarpOpen, DungeonUIOpen, ChatOpen, QuestOpen, MailUIOpen, RankUIOpen, EventUIOpen,
                  SettingUIOpen, AttendUIOpen, GetCashShopInfo, ExchangeUIOpen, TutorialStart))

void PlayUIManager::Toast(const char* key, const char* source, bool isGood) {
    SimpleAlarmManager_->SetAlarm(GameMain::GetAutoTranslate(key, source), isGood, 3, true, false);
}

// --- The beginning

void PlayUIManager::Started() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    DEFINE_COST::Read(defines);
    for (const Ref<SceneObject>& part : {CelebrateEffCon, Button_MainUIOn}) ShowPart(part, false);
    ShowPart(Text_Frame2, false);
    InnerMainOff();
    for (const auto& [open, key] : {std::pair(&bJinAgSanMapOpen, "bJinAgSanMapOpen"),
                                    {&bCastleSystemOpen, "bCastleSystemOpen"},
                                    {&bKoreaStraitMapOpen, "bKoreaStraitMapOpen"},
                                    {&bIzuharaMapOpen, "bIzuharaMapOpen"},
                                    {&hukuokaMapOpen, "hukuokaMapOpen"}})
        *open = defines.Has(key); // whatever it says
}

void PlayUIManager::LayWindowsInto(const Ref<SceneObject>& layer) {
    if (TopRightUI_InnerMain) TopRightUI_InnerMain->SetParent(layer, Keep::Local);
    for (int i = Object().ChildCount() - 1; i >= 0; --i) {
        const Ref<SceneObject> window = Object().Child(i);
        if (MainUIContainer_ && window.Get() == &MainUIContainer_->Object()) continue;
        window->SetParent(layer, Keep::Local);
        window->SetAsFirstSibling();
    }
}

void PlayUIManager::UIInit() {
    constexpr int LastTutorialQuest = 387;
    GameMain& game = Game();
    game.networkMain->GetCastleInfo();
    if (game.mainQuest && game.mainQuest->iQuestIndex <= LastTutorialQuest && game.mainQuest->bProgress)
        After("TutorialStart", 1);
    game.playerControl->SetNormalAttack();
    SetHitAlarm();
}
void PlayUIManager::TutorialStart() {
    Game().networkProcess->TutorialStart(true);
}

// --- A tap closes small windows

void PlayUIManager::Step() {
    const auto& touches = Input::Presses();
    if (touches.Empty() || touches[0].Phase != TouchPhase::Ended) return;
    iLastClickTime = static_cast<int>(Clock::GameTime());
    CloseTapWindows();
}

void PlayUIManager::CloseTapWindows() {
    if (IsShown(AttendUIContainer_)) AttendUIContainer_->SimpleExplainOff();
    if (ItemIconSimpleExplain_) ItemIconSimpleExplain_->SimpleExplainOff();
    if (IsShown(SkillShopUIContainer_)) SkillShopUIContainer_->SimpleExplainOff();
    const auto close = [this](bool& isOpen, const char* window, const char* action) {
        const Ref<Component> part = std::exchange(isOpen, false) ? WindowNamed(window) : nullptr;
        if (part) part->RunAction(action);
    };
    close(bChatNameClickedCon, "ChattingUIContainer_", "ChatNameClickedConClose");
    close(bBlockNameClickedCon, "ChattingUIContainer_", "BlockNameClickedConClose");
    close(bFriendClickedCon, "FriendUIContainer_", "FriendClickedConClose");
    close(bSendSelectContainer, "ChattingUIContainer_", "SendSelectClose");
    if (std::exchange(bQuickViewUIContainer, false)) QuickViewUIContainer_->Close();
}

// --- The menu

void PlayUIManager::SetMenuButton(const char* sprite, const char* label, const Color& color) {
    if (!MainUIContainer_) return;
    if (MainUIContainer_->Image_Menu) MainUIContainer_->Image_Menu->SetSpriteName(sprite);
    if (!MainUIContainer_->Text_Menu) return;
    MainUIContainer_->Text_Menu->SetText(GameMain::GetTranslationFile(label));
    MainUIContainer_->Text_Menu->SetColor(color);
}
void PlayUIManager::MenuClick() {
    if (IsShown(TopRightUI_InnerMain))
        InnerMainOff();
    else
        InnerMainOn();
}
void PlayUIManager::InnerMainOn() {
    ShowPart(TopRightUI_InnerMain, true);
    ShowPart(MiniMapContainer_, false);
    SetMenuButton("Icon_Menu2", "UI.Confirm.Close", Color::Red);
    if (MainUIContainer_) MainUIContainer_->ShowStatus();
}
void PlayUIManager::InnerMainOff() {
    ShowPart(TopRightUI_InnerMain, false);
    SetMenuButton("Icon_Menu", "UI.MAIN.ICON.MENU", {1, 0.89f, 0.306f, 1});
}

void PlayUIManager::ClickMainUIOn() {
    if (!MainUIContainer_ || IsShown(MainUIContainer_)) return;
    auto& flags = Game().bOperator;
    flags[1] = flags[2] = flags[3] = false;
    ShowPart(MainUIContainer_, true);
    ShowPart(Button_MainUIOn, false);
}

// --- Leaving

void PlayUIManager::Logout() {
    if (MainUIContainer_ && MainUIContainer_->Image_Pk_Cool && MainUIContainer_->Image_Pk_Cool->FillAmount() > 0)
        return Toast("PlayUIManager.Logout.1259.73", "PK 쿨타임 동안은 로그아웃을 할 수 없습니다.");
    ConfirmManager_->Object().SetActive(true);
    Ref<PlayUIManager> self = this;
    ConfirmManager_->SetConfirm(
        1, GameMain::GetAutoTranslate("PlayUIManager.Logout.1265.42", "로그아웃 하시겠습니까?"),
        [self](bool confirm) {
            if (self) self->Logout_ConfirmRecive(confirm);
        },
        "baseValue", false, "baseValue");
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
    constexpr float Far = 10;
    if (const Ref<Camera> camera = Camera::Main())
        camera->OrthographicSize = camera->OrthographicSize + DEFINE::CameraSize <= Far ? Far : DEFINE::CameraSize;
}

static void Tint(const Ref<SceneObject>& button, const Color& color) {
    if (const auto image = button ? button->GetComponent<Image>() : nullptr) image->SetColor(color);
}
void PlayUIManager::CheckTile() {
    Tint(TileCheckButton, Color::Red);
    bTileCheckState = true;
}
void PlayUIManager::CheckTileBtnReset() {
    Tint(TileCheckButton, Color::White);
    bTileCheckState = false;
}

void PlayUIManager::HorseRide() {
    GameMain& game = Game();
    const Ref<MainUIContainer>& screen = MainUIContainer_;
    if (game.playerControl->IsStun()) return;
    if (screen && screen->Image_Horse_Cool && screen->Image_Horse_Cool->FillAmount() > 0) return;
    if (game._FieldObjectManage->GetMyPC()->standType == PCStandType::Horse) return game.networkProcess->SendRide(0);
    if (MiniMapContainer_ && !MiniMapContainer_->ClickRideableCheck()) return;
    game.playerControl->SetActButton(false);
    if (screen) screen->ReleaseAuto();
    game.networkProcess->SendRide(1);
}
