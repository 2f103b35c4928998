/*
 * Fills the window that opens on the death of the player's character and starts his return. Open
 * sets up what depends on the place and the chosen look, and has to run before TellOfDeath, which
 * passes the details of the death to Set. The buttons lead to Revive, or for attackers in a siege
 * to the choice of a camp. Revive closes the window before it asks the server, and a failed
 * request goes through OnDieFinished of the character, if he is still dead. The static text
 * methods serve other windows too.
 */
#include "ui/hud/death/UICon_Death.h"

#include "engine/Device.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/death/DeathAdvice.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/login/LocManager.h"
#include "ui/login/enum_Translate_Format.h"
#include "ui/older/death/DeathUIContainer.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Death, UICon,
          FIELDS(Text_Name, Text_Message, Text_LevelDown, Text_NoPotions, Text_Resurrection, Text_SafePlace,
                 Text_PriceOnTheSpot, Ani_Death, LostItemListCon, _Obj_Resurrection_On_Currunt_Tile, Contents,
                 DeathUIContainer_, Arr_listItem_Item_s, Con_Reaper, _SafeAreaTr),
          ACTIONS(ClickResurrection, ClickResurrection_On_Currunt_Tile))

namespace {
using Kind = enum_UICon;

// What the killer says. A player's words stand beside his name.
std::string SaidBy(uint32_t unique, const std::string& words) {
    // Words of an NPC, or of a killer who has left the field, stand without a name. A player Ann
    // who typed hi gives: Ann: "hi".
    const Ref<Clickable> killer = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!killer.As<PC>() || words.empty()) return TypedText(words);
    return UICon_Death::NameOfKiller(unique) + ": \"" + TypedText(words) + "\"";
}

constexpr int PriceOnTheSpot = CP_Resurrection::PriceOnTheSpot;
} // namespace

// --- Its life

void UICon_Death::Created() {
    for (const Ref<ListItem_Item_S>& row : Arr_listItem_Item_s) row->SetUICon(Kind::UICon_Death);
}

void UICon_Death::Open() {
    UICon::Open();
    if (Game().SaveModeCheck) return Close(); // the screen opens when the battery-save mode ends
    // Set touches no more rows than there are lost items. With 5 rows and 2 items, the last three
    // stay as they are left here, so without this they would show the items of an earlier death.
    for (const Ref<ListItem_Item_S>& row : Arr_listItem_Item_s) ShowPart(row, false);
    // One window holds both looks: either Contents with the reaper, or DeathUIContainer_.
    ShowPart(Contents, !Game().isOlderScreen);
    ShowPart(Con_Reaper, !Game().isOlderScreen);
    ShowPart(DeathUIContainer_, Game().isOlderScreen);
    ShowPart(_Obj_Resurrection_On_Currunt_Tile, CanReviveOnTheSpot());
    Text_PriceOnTheSpot->SetText(PriceLook::CostText(PriceOnTheSpot, enum_CostType::Gold));
    NameRevival();
    if (Ani_Death) Ani_Death->SetAnimation(0, "animation", false);
    // The figure is kept once it is loaded, so later openings find it ready.
    if (!Obj_Reaper) Start(LoadReaper());
    music.Play("BGM_Tavrin_Dead", false);
    FitSafeArea();
}
void UICon_Death::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Dead");
}

void UICon_Death::Enabled() {
    // Disabled takes the object out again, so the two calls have to stay a pair.
    if (UIManager::instance) UIManager::instance->UIInvisibleInut(&Object());
}
void UICon_Death::Disabled() {
    // When the program ends, GameMain may be gone before this window, and nothing below may be
    // touched then.
    if (!GameMain::Instance) return;
    if (UIManager::instance) UIManager::instance->UIInvisibleRemove(&Object());
    // Without a current map, as while changing maps, the music is ended by EndOnTheWay.
    if (CurrentInnerMap())
        music.End();
    else
        music.EndOnTheWay();
}
void UICon_Death::Step() {
    // FitSafeArea notes the orientation, so the box is reckoned anew just after the device has
    // been turned.
    if (lastOrientation != Device().Orientation) FitSafeArea();
}

// Whoever attacks a castle chooses one of the camps of his side. The others come back at a safe place.
static bool RisesInCamp() {
    // Both the button's text and ClickResurrection ask this, so that the button does what it says.
    return SiegeRules::SideOfPlayer() == SiegeRules::Attackers && IsOnCastleMap() && !SiegeRules::IsInOtherBattle();
}
void UICon_Death::NameRevival() {
    const bool hasCamps = RisesInCamp();
    Text_Resurrection->SetText(hasCamps ? GameMain::GetAutoTranslate("UICon_Death.Open.159.46")
                                        : GameMain::GetAutoTranslate("UICon_Death.Open.151.38"));
    ShowPart(Text_SafePlace, !hasCamps);
}

Routine UICon_Death::LoadReaper() {
    const std::string name = "NPC_Reaper";
    co_await FigureLoads(name);
    // Asked again after the wait: if the window was closed and opened while the figure loaded, two
    // of these routines may have run, and the second would make another figure.
    if (!Obj_Reaper) Obj_Reaper = MakeFigure(name, Con_Reaper);
}

void UICon_Death::FitSafeArea() {
    const DeviceState& device = Device();
    // Noted before the way out below, or a window without a box would try again at each step.
    lastOrientation = device.Orientation;
    if (!_SafeAreaTr) return;
    const Vector2 screen = Input::ScreenSize();
    const auto& rims = device.Rims;
    // Anchors are parts of the screen, with Y counted from the bottom. On a screen 2000 wide, a
    // left rim of 100 gives a min.X of 0.05, and a right rim of 100 a max.X of 0.95.
    Vector2 min{static_cast<float>(rims.Left) / screen.X, static_cast<float>(rims.Bottom) / screen.Y};
    Vector2 max{1 - static_cast<float>(rims.Right) / screen.X, 1 - static_cast<float>(rims.Top) / screen.Y};
    // Bars of the device move the whole client aside. The box reaches over them.
    if (device.BarLeft > 0 && device.Orientation == DeviceState::LandscapeLeft)
        min.X = -static_cast<float>(device.BarLeft) / screen.X;
    // A bar of 100 on a screen 2000 wide gives 1.05, beyond the right edge; on the left it would
    // be -0.05. This replaces the value from the rim.
    if (device.BarRight > 0 && device.Orientation == DeviceState::LandscapeRight)
        max.X = 1 + static_cast<float>(device.BarRight) / screen.X;
    _SafeAreaTr->SetAnchors(min, max);
}

// --- What has happened

std::string UICon_Death::NameOfKiller(uint32_t unique) {
    const Ref<Clickable> killer = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (const Ref<PC> player = killer.As<PC>()) return PlayerText(player->userName);
    const Ref<NPC> npc = killer.As<NPC>();
    // Needs the killer to be in the field still: an NPC's name comes from his table row, and
    // whoever is neither player nor NPC gives an empty name.
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    return row ? row->GetNPCName() : "";
}
std::string UICon_Death::DefeatedBy(uint32_t unique, const std::string& sentence, const std::string& sign) {
    const Ref<Clickable> killer = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!killer) return "";
    switch (killer->myType) {
    case CharacterType::YOU: return ReplaceAll(sentence, sign, "UnknownPower");
    case CharacterType::PC:
    case CharacterType::NPC: {
        const std::string name = NameOfKiller(unique);
        return ReplaceAll(sentence, sign, name.empty() ? "Unkown" : name);
    }
    default: return sentence;
    }
}
std::string UICon_Death::LossOf(int exp) {
    if (exp == 0) return Words("UI.NOT.LOSS");
    // The part is reckoned at the level that the character has at this moment.
    const double part = TextDataHolder::GetTextData_ExpInfo().PartOfLevel(OwnCharacter()->level, exp);
    return fmt::format("{}{} ({})", GameMain::GetAutoTranslate("UICon_Death.MakeLossString.341.17"),
                       ExpPartText(part, {.All = true}), ExpText(exp));
}
std::string UICon_Death::LostExp(int64_t exp, double part) {
    return fmt::format("{}({})", ExpText(exp), ExpPartText(part, {.All = true}));
}
void UICon_Death::TellOfDeath(const SP_DeadInfos& death) {
    // This window's texts are filled even when the older look covers them; that one gets the same
    // details on top. Which look is shown was settled in Open.
    Set(death.uKillUnique, death.strKillMsg, death.iLossExp, death.iLossExpType, death.restoreItem);
    if (IsShown(DeathUIContainer_)) DeathUIContainer_->DeathUIOpen(death);
}
void UICon_Death::Set(uint32_t uKillUnique, const std::string& strKillMsg, int iLossExp, int iLossExpType,
                      std::span<const RestoreItem> restoreItem) {
    Log::Info("Death : {} / {} / {}", uKillUnique, iLossExp, iLossExpType);
    Text_Name->SetText(
        DefeatedBy(uKillUnique, LocManager::GetTransltaionString(enum_Translate_Format::UI__P_PVP__P_Die____FormWho)));
    Text_Message->SetText(SaidBy(uKillUnique, strKillMsg));
    Text_LevelDown->SetText(LossOf(iLossExp));
    Text_NoPotions->SetText(AdviceAfterDeath());
    TextColours::SetTextColor(iLossExp == 0 ? enum_TextColor::Green : enum_TextColor::Red, Text_LevelDown);
    // Ends with the shorter of the two: of 8 lost items, 5 rows show the first 5.
    for (int i = 0; i < Arr_listItem_Item_s.Count() && i < static_cast<int>(restoreItem.size()); ++i) {
        const auto item = std::make_shared<ItemLiveData_New>(restoreItem[i].ItemInfo);
        const bool isKnown = TextDataHolder::GetTextData_ItemInfo().Find(item->index) != nullptr;
        // An item that the table doesn't know can't be drawn, so its row is hidden and its icon
        // left alone.
        if (isKnown) {
            Log::Info("Lost item : {} / {}", item->index, item->unique);
            Arr_listItem_Item_s[i]->itemIcon->SetItemIcon(item);
        }
        ShowPart(Arr_listItem_Item_s[i], isKnown);
    }
    const bool hasLostItems = !Arr_listItem_Item_s.Empty() && IsShown(Arr_listItem_Item_s[0]);
    ShowPart(LostItemListCon, hasLostItems);
}

void UICon_Death::ClickListItem(const Ref<SceneObject>& listItem) {
    UICon::ClickListItem(listItem);
    // What was clicked may be empty or no item row at all; then no details open.
    if (Ref<ListItem_Item_S> row = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr)
        UIManager::instance->UIOpen_DetailItem(row->itemIcon->LiveData, enum_UICon_Item_DetailOpenType::BaseInfo);
}

// --- The way back

void UICon_Death::Revive(int way) {
    // The details of a lost item may be open over this window and would stay on the screen after
    // it has closed.
    if (UIManager::instance->CheckUIActive(Kind::UICon_Item_Detail))
        UIManager::instance->UIClose(Kind::UICon_Item_Detail);
    Close();
    // If the server doesn't revive the character, the screen has to open again so that the player can try once more.
    Requests::Ask(
        *Game().networkMain, [way] { Game().networkMain->Resurrection(way); },
        [](RequestEnd how) {
            if (how == RequestEnd::Answered || how == RequestEnd::Lost) return; // Lost: signing in again revives him
            const Ref<PC> own = OwnCharacter();
            // The end of the request may come late. If the character is gone or alive by then, the
            // screen has to stay closed.
            if (own && own->deadOrAlive == DeadOrAlive::DEAD) own->OnDieFinished();
        });
}

void UICon_Death::ClickResurrection() {
    if (!RisesInCamp()) return Revive(CP_Resurrection::AtSafePlace);
    // Nothing is asked of the server yet, since the attacker first has to choose where he comes
    // back.
    Uicon_Siege::OpenWays();
}

bool UICon_Death::CanReviveOnTheSpot() {
    const InnerMapInfo* place = CurrentInnerMap();
    // False while no map is loaded.
    return place && place->_b_CanResurrect_On_Tile;
}
void UICon_Death::ClickResurrection_On_Currunt_Tile() {
    // Only asks the player; ReviveOnTheSpot runs once he has agreed.
    Dialogs::Pay(PriceOnTheSpot, enum_CostType::Gold, {this, &UICon_Death::ReviveOnTheSpot});
}
void UICon_Death::ReviveOnTheSpot() {
    // What the price calls Gold is held in Game().rubies. Both this and the place are checked
    // after the dialog, as they may have changed while it was open. The price isn't taken off
    // here.
    if (Game().rubies < PriceOnTheSpot) return ToastShortage(enum_CostType::Gold, PriceOnTheSpot, "UI.DEATH.NEED.GOLD");
    if (!CanReviveOnTheSpot()) return ToastWords("UI.DEATH.NOT.REVIVE");
    Revive(CP_Resurrection::OnTheSpot);
}
