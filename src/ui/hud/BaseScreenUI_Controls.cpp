// The small controls of the main screen: functions that each do one thing.
#include "ui/hud/BaseScreenUI.h"

#include "engine/Numbers.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "game/records/Hunting.h"
#include "game/rules/RideRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/maps/MiniMap.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/older/PlayUIManager.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/shops/UICon_CashShop.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
bool IsShownByDefine(const char* key) {
    return TextDataHolder::GetTextData_Define().ShowsPart(key);
}
bool HasMiniMap(const Ref<UICon_Minimap>& map) {
    return map && map->CheckMinimapUseable();
}
void SlideMap(const BaseScreenUI& screen, bool open) {
    constexpr float OutOfSight = 330; // how far the map moves to be beyond the right edge of the screen
    const char* clip = open ? "BaseScreen_MiniMap_Open" : "BaseScreen_MiniMap_Close";
    const Ref<RectTransform> map = screen.Anim_MiniMap->GetComponent<RectTransform>();
    screen.Anim_MiniMap->Play(clip);
    Tween::KillOf(map);
    Tween::MoveXTo(map, open ? 0 : OutOfSight, Animation::Length(clip));
    if (!screen.Button_MiniMap) return;
    // The button with the arrow is beside the map, or at the edge of the screen while the map is hidden.
    constexpr float Beside = -34, AtEdge = 265; // places of the arrow's left edge
    const Ref<RectTransform> arrow = screen.Button_MiniMap->GetComponent<RectTransform>();
    Tween::KillOf(arrow);
    // The place counts from the arrow's pivot, which a press moves to its middle.
    const float toPivot = arrow->Pivot().X * arrow->Width();
    Tween::MoveXTo(arrow, (open ? Beside : AtEdge) + toPivot, Animation::Length(clip));
}
} // namespace

// --- The minimap. It stays open or closed on the next maps, as the player has chosen

void BaseScreenUI::ClickMinmapOpen() {
    if (MiniMap_) MiniMap_->CountClick();
    const InnerMapInfo* place = CurrentInnerMap();
    if (place && place->MiniMapUse == enum_MiniMapUse::Close) ToastWords("SYSTEM.MININAP.CANT");
    if (!HasMiniMap(_UICon_Minimap)) return ActiveControlMiniMap(false);
    DoublePress::Switches();
    bMySelectOpen = !bMiniMapActive;
    ShowMiniMap(bMySelectOpen);
}

void BaseScreenUI::ActiveControlMiniMap(bool bOpen) {
    if (bOpen && HasMiniMap(_UICon_Minimap))
        ShowMiniMap(bMySelectOpen);
    else if (bMiniMapActive)
        ShowMiniMap(false);
}

void BaseScreenUI::ShowMiniMap(bool open) {
    bMiniMapActive = open;
    if (KeyGuide) KeyGuide->OnMinimapActive(open && !Game().isOlderScreen);
    if (Anim_MiniMap) SlideMap(*this, open);
    // While the map is hidden, the buttons below it move up to the menu, together with the labels for their keys.
    constexpr float UpToMenu = 184, Time = 0.2f;
    for (const Ref<SceneObject>& part :
         {Object().FindBelow("MapSide"), KeyGuide ? KeyGuide->Object().FindBelow("MapSideKeys") : nullptr}) {
        if (!part) continue;
        Tween::KillOf(part->Rectangle());
        Tween::MoveYTo(part->Rectangle(), open ? 0 : UpToMenu, Time);
    }
    if (Image_MiniMap) Image_MiniMap->SetLocalRotation(Quaternion::Euler(0, 0, open ? 0 : 180));
}

// --- What the defines switch on

void BaseScreenUI::MyeonghoActive() {
    const bool hasBadge = IsShownByDefine("MyeonghoActive");
    ShowPart(Go_Level, hasBadge);
    if (simpleStatInfo) ShowPart(simpleStatInfo->Text_MyungHo, !hasBadge); // so that the level isn't shown twice
}
void BaseScreenUI::GyeongmaekActive() {
    ShowPart(GyeongmaekObject, IsShownByDefine("GyeongmaekIcon"));
}
void BaseScreenUI::SuhoActive() {
    ShowPart(SuhoIcon, IsShownByDefine("SuhoIcon"));
}
void BaseScreenUI::RequestActive() {
    if (!IsShownByDefine("RequestIcon")) ShowPart(RequestObject, false);
}
static const int iconsBegin = OnFirstMap([](BaseScreenUI& screen) {
    screen.MyeonghoActive();
    screen.GyeongmaekActive();
    screen.SuhoActive();
    screen.RequestActive();
});

// --- What was lost with a death

void BaseScreenUI::SetRestoreBtn() {
    ShowPart(Button_Restore, Game().restore);
}
void BaseScreenUI::InitRestoreBtn() {
    GameMain& game = Game();
    game.restore = game.hasNewLosses || !game.dicRestoreExp.Empty() || !game.dicRestoreItem.Empty();
    SetRestoreBtn();
}

// --- The cash shop

void BaseScreenUI::CashStroeClick() {
    UIManager& windows = *UIManager::instance;
    const Ref<PC> own = OwnCharacter();
    if (own && own->deadOrAlive == DeadOrAlive::DEAD) return;   // he first chooses how he comes back
    if (Game().SaveModeCheck) return windows.AllUIClose(false); // in the battery-save mode no window opens
    UICon_CashShop::OpensOn = CashShopUITab::Growth;
    if (const Ref<UICon_CashShop> shop = windows.Find<UICon_CashShop>(enum_UICon::UICon_CashShop))
        shop->Server_Open();
    else
        windows.UIOpen(enum_UICon::UICon_CashShop);
}

// --- The range of automatic hunting. Its icon is named after it: "RangeIcon_8m"

void BaseScreenUI::SetAutoBattleRange(uint32_t range) {
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_AutoPlay_AreaValue;
    const int place = static_cast<int>(range) - 1; // 0 is the setting for no limit
    const std::string name = ranges.Has(place) ? ToText(ranges[place]) + "m" : "OFF";
    if (Image_AutoBattleRangeButton_Setting)
        Image_AutoBattleRangeButton_Setting->SetSprite(
            UIManager::instance->GetSprite("RangeIcon_" + name, AtlasType::BundleBaseScreenAtlas));
}
void BaseScreenUI::InitAutoBattleRangeUI() {
    SetAutoBattleRange(Settings::Convenience_AutoBattleRange.Read());
}
static const int rangeBegins = OnFirstMap([](BaseScreenUI& screen) { screen.InitAutoBattleRangeUI(); });
void BaseScreenUI::AutoBattleRangeClick() {
    const int ranges = TextDataHolder::GetTextData_Define().List_AutoPlay_AreaValue.Count();
    const auto choices = static_cast<uint32_t>(ranges) + 1; // the first is no limit
    const uint32_t range = (Settings::Convenience_AutoBattleRange.Read() + 1) % choices;
    Settings::Convenience_AutoBattleRange.Write(range);
    SetAutoBattleRange(range);
    if (!Game().uSettings.Empty()) Game().networkMain->SaveSetting(); // saved at once, since no window will do it
}

// --- Battery saving, and the panel of awakenings

void BaseScreenUI::SaveModeClick() {
    UIManager::instance->SetSaveMode(true);
}

void BaseScreenUI::ConditionUIOff() {
    if (IsShown(_baseScreenCon_Awake)) _baseScreenCon_Awake->ClickIcon();
}
void BaseScreenUI::OnAwakeSuccess(int awakening) {
    if (IsShown(_baseScreenCon_Awake)) _baseScreenCon_Awake->OnAwakeSuccess(awakening);
}
void BaseScreenUI::SetCurSelectJobEff() {
    if (_baseScreenCon_Awake) _baseScreenCon_Awake->SetCurSelectJobEff();
}

// --- Riding

void BaseScreenUI::ClickHorseButton() {
    GameMain& game = Game();
    if (MountTablet() == 0) {
        const char* wayToOne = game.dicMapae_HoldData.Empty() ? "UI.RIDE.TABLET.GET" : "UI.RIDE.TABLET.WEAR";
        return GameScreen::Toast(Words("BaseScreenUI.ClickHorseButton.5018.60") + "\n" + Words(wayToOne));
    }
    const Ref<PC> own = OwnCharacter();
    if (!own || !MountTabletRow() || IsMountResting()) return;
    if (own->IsHorse())
        game.networkMain->SendRide(RideOrder::GetOff);
    else if (_UICon_Minimap && _UICon_Minimap->ClickRideableCheck())
        game.networkMain->SendRide(RideOrder::GetOn);
}

// --- The soul fire. It is switched when the server has answered

void BaseScreenUI::ClickSoulFireButton() {
    const PlayData& play = *Game()._PlayData;
    if (!play._SoulFireOn) {
        if (play._NeedSoulFire == 0) return ToastWords("BaseScreenUI.ClickSoulFireButton.5071.64");
        if (play.CheckSoulFire()) return ToastWords("BaseScreenUI.ClickSoulFireButton.5076.64");
        if (play._SoulFireDetail == 0) return ToastWords("BaseScreenUI.ClickSoulFireButton.5081.64");
    }
    Game().networkMain->SendSoulFireOnOff(!play._SoulFireOn);
}

void BaseScreenUI::SoulFireOnOff(bool on) {
    if (_SoulFireButtonImage)
        _SoulFireButtonImage->SetSprite(
            UIManager::instance->GetSprite(on ? "SoulFireOn_0" : "SoulFireOff_0", AtlasType::BundleUIAtlas));
    ShowPart(_SoulFire_UIEff, on);
}

void BaseScreenUI::UpdateSoulFire() {
    WriteText(_SoulFireText, ShortAmount(Game()._PlayData->_SoulFireCount, ShortFor::SoulFires));
}

// --- A currency that a shop wants to have shown

static void ShowSpecialCoin(const BaseScreenUI& screen, enum_CoinType type, int item, int64_t held) {
    if (!screen.Image_SpecialCoin) return;
    ShowPart(screen._SpecialCoinCon, true);
    screen.Image_SpecialCoin->SetSprite(UIManager::instance->GetSprite_Goods(type, item));
    screen.Text_SpecialCoin->SetText(PriceLook::HeldText(held, TextData_NPCShopInfo::GetCostType(ToInt(type))));
}
void BaseScreenUI::SetSpecialCoin(int itemIndex) {
    if (itemIndex != 0) ShowSpecialCoin(*this, enum_CoinType::Item, itemIndex, Game().GetInvenItemCount(itemIndex));
}
void BaseScreenUI::SetSpecialCoin(enum_CoinType type) {
    if (ToInt(type) != 0) ShowSpecialCoin(*this, type, 0, UIManager::instance->GetValue_Goods(type, 0).value_or(0));
}

// --- Signs

void BaseScreenUI::InvisibleMode(bool bInvisible) {
    ShowSign(Text_InvisibleMode, bInvisible);
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    own->SetNameColor();
    own->Dress();
}
static const int dismantlingShows = AutoDecompData::Switched.Add([](bool on) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->SetAutoDecompActivation(on);
});
void BaseScreenUI::SetAutoDecompActivation(bool on) {
    ShowPart(Obj_AutoDecomp, on);
}
