/*
 * Runs the siege's window, which shows one of four pages at a time: declarations, allies, the ways
 * there and the management. TabClick empties all pages and starts the chosen one; all but the ways
 * begin by requesting their data. When an order has been carried out, OrderDone closes its
 * question and requests the page's data again, so the page shows what the server knows and not
 * what the player pressed. Listeners registered at the start of the program bring in news,
 * finished orders and the player's steps. The second class is the page of the ways.
 */
#include "ui/castles/siege/Uicon_Siege.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapSounds.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Control_Alliance.h"
#include "ui/castles/siege/Control_CastleManegement.h"
#include "ui/castles/siege/Control_Declare.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "world/FieldNews.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_SiegeMove, Component, FIELDS(go_OutWarpPoint, go_InWarpPoint, Castle_WorldMap),
          ACTIONS(OnClickOutMove))
COMPONENT(Uicon_Siege, UICon,
          FIELDS(Text_SiegeTabs, MainSiegeTabs, MainSiegeTabLine, MainSiegeTabLine_MenegeMent, control_Declare,
                 control_Alliance, control_SiegeMove, control_CastleManegement),
          ACTIONS(TabClick, Close))

namespace {
using namespace SiegeTab;

// The table holds text; just "0" switches the page off.
bool AlliesAreOff() {
    return TextDataHolder::GetTextData_Define().Value("Castle_AlianceTabUse") == "0";
}
// The page with the ways into the siege has its own music, the others have that of the place. On the map of the castle
// the music of the siege goes on.
void PlayMusicOfWays() {
    if (!IsOnCastleMap()) Game().BGMProcess("bgm_24_original", GameSounds::Faded);
}
void PlayMusicOfPlace() {
    // Without a current inner map there is no place whose music could be played.
    if (!IsOnCastleMap() && CurrentInnerMap()) Game().BGMProcess(SoundTrigger::MusicHere(), GameSounds::Faded);
}
} // namespace

static void Update_Castle() {
    // News brings an opened window back to the first page, whichever page it showed.
    const auto window = Opened<Uicon_Siege>(enum_UICon::UICon_Siege);
    if (window && TextDataHolder::GetTextData_Define().HasSieges()) window->TabClick(Declarations);
}
// The variable exists for its initializer, which adds the listener when the program starts. The
// two below work the same way.
static const int siegeHasNews = Notices::Of(BadgeNews::CastleNews).Add(&Update_Castle);

static const int siegeFollowsOrders = CastleOrders::Done.Add([](int action, int) {
    if (const auto siege = Visible<Uicon_Siege>(enum_UICon::UICon_Siege)) siege->OrderDone(action);
});

// Null unless the page of the ways is the one on the screen, so the map isn't redrawn for nothing
// at each step of the player.
Ref<Castle_WorldMap> Uicon_Siege::VisibleMap() {
    const auto siege = Visible<Uicon_Siege>(enum_UICon::UICon_Siege);
    return siege && IsShown(siege->control_SiegeMove) ? siege->control_SiegeMove->Castle_WorldMap : nullptr;
}
static const int mapFollowsPlayer = FieldNews::OwnTileChanged.Add([](const Int3&) {
    // Steps can be reported while there is no UIManager.
    if (!UIManager::instance) return;
    if (const auto map = Uicon_Siege::VisibleMap()) map->SetPointPos_New();
});

void Uicon_Siege::OpenWays() {
    // An opened window just changes its page. Otherwise the page is chosen in the callback, since
    // Open itself begins with the declarations.
    if (const auto window = Opened<Uicon_Siege>(enum_UICon::UICon_Siege)) return window->TabClick(Ways);
    UIManager::instance->UIOpen(enum_UICon::UICon_Siege, [](enum_UICon kind) {
        if (const Ref<Uicon_Siege> siege = UIManager::instance->Find<Uicon_Siege>(kind)) siege->TabClick(Ways);
    });
}
void Uicon_Siege::Open() {
    if (!TextDataHolder::GetTextData_Define().HasSieges()) return;
    UICon::Open();
    Object().SetAsLastSibling();
    TabClick(Declarations);
}
void Uicon_Siege::Close() {
    // The page of the ways may have started its own music, which must not outlast the window.
    PlayMusicOfPlace();
    UICon::Close();
}

void Uicon_Siege::TabClick(int iTabNum) {
    // Comes before the new number is stored, so the chosen page is emptied, too, and a reload
    // doesn't begin with old rows.
    AllOff();
    tab = iTabNum;
    PaintTabs(Text_SiegeTabs, List<Ref<SceneObject>>(), iTabNum);
    // The chosen tab takes no touches, so pressing it again sends no second request.
    for (int i = 0; i < MainSiegeTabs.Count(); ++i)
        MainSiegeTabs[i]->GetComponent<Image>()->TakesTouches = i != iTabNum;
    switch (iTabNum) {
    case Declarations: control_Declare->Request_SiegeInfo(); break;
    case Allies: control_Alliance->Request_AllianceInfo(); break;
    case Ways: control_SiegeMove->Setting(Game().curCastleIndex); break;
    case Management: control_CastleManegement->Request_CastleManegement(); break;
    default: break;
    }
    if (iTabNum == Ways)
        PlayMusicOfWays();
    else
        PlayMusicOfPlace();
}
void Uicon_Siege::AllOff() {
    // This number belongs to no page, so KeepTab clears all four.
    tab = NoTab;
    KeepTab();
}
// Clears every page but the current one; with a page chosen, that page keeps its content.
void Uicon_Siege::KeepTab() {
    if (tab != Declarations) control_Declare->Clear();
    if (tab != Allies) control_Alliance->Clear();
    if (tab != Ways) control_SiegeMove->Clear();
    if (tab != Management) control_CastleManegement->Clear();
}
void Uicon_Siege::Confirm_Close(SiegeConfirmType iType) {
    switch (iType) {
    case SiegeConfirmType::Confirm_Declare: return control_Declare->confirm_Declare->Close();
    case SiegeConfirmType::Confirm_DeclareCancel: return control_Declare->confirm_DeclareCancel->Close();
    case SiegeConfirmType::Confirm_Defence: return control_Declare->confirm_Defence->Close();
    }
}

// Each case first closes the question that led to the order, then loads the page again.
void Uicon_Siege::OrderDone(int action) {
    switch (action) {
    case CastleAction::Declare:
        Confirm_Close(SiegeConfirmType::Confirm_Declare);
        return control_Declare->Request_SiegeInfo();
    case CastleAction::Withdraw:
        Confirm_Close(SiegeConfirmType::Confirm_DeclareCancel);
        return control_Declare->Request_SiegeInfo();
    case CastleAction::SetTaxes:
        Confirm_Close(SiegeConfirmType::Confirm_Defence);
        // Reloads the taxes, since the question begins with the present ones.
        return control_Declare->Request_SiegeInfo();
    case CastleAction::AskForSupport:
    // Asking and taking back end alike: the list of clans is requested again, and with it the
    // marks on them.
    case CastleAction::TakeSupportBack:
        control_Alliance->OnClickCanCel();
        return control_Alliance->Request_AllianceInfo();
    default: return;
    }
}

void Uicon_Siege::SiegeTab_Control(DeclaerState state, bool bCastleWar_Ing, int iCastleEnterType) {
    const Siege_State stage = Game().Base_SiegeState;
    // The management needs an open area and no siege in preparation or progress: with the stage
    // Ing the tab is hidden even if the area is open.
    const bool canManage =
        iCastleEnterType == SP_CastleInfo::AreaIsOpen && (stage == Siege_State::None || stage == Siege_State::End);
    // Help is for the defender, and only before the war: a defending clan loses the tab when the
    // war begins.
    const bool canFindAllies = state == DeclaerState::Defence && !bCastleWar_Ing && !AlliesAreOff();
    ShowPart(MainSiegeTabs[Allies], canFindAllies);
    ShowPart(MainSiegeTabs[Management], canManage);
    ShowPart(MainSiegeTabLine_MenegeMent, canManage);
    // These are for everybody, whatever the layout begins with.
    ShowPart(MainSiegeTabs[Ways], true);
    ShowPart(MainSiegeTabLine, true);
}

// --- The way there

void Control_SiegeMove::Setting(int iCastleIndex) {
    Object().SetActive(true);
    // The map must be opened before LightWayThere, which reads the player's side from it.
    Castle_WorldMap->Open();
    // For a castle that isn't in the table both warp points are hidden; the map is shown all the
    // same.
    const bool isKnown = TextDataHolder::GetTextData_CastleInfo_New().Find(iCastleIndex) != nullptr;
    ShowPart(go_OutWarpPoint, isKnown);
    ShowPart(go_InWarpPoint, isKnown);
    LightWayThere();
}
// The text key of the reason why a player of this side can't go to the siege; null if he can.
static const char* WhyNotGo(CastleTeam side) {
    // The first reason that fits is the one the player reads: in another battle and without a
    // side, he is told about the battle.
    if (SiegeRules::IsInOtherBattle()) return "UI.SIEGE.ERROR.MSG.15";
    if (IsOnCastleMap()) return "UI.SIEGE.ERROR.MSG.17";
    return side == CastleTeam::None ? "UI.SIEGE.ERROR.MSG.18" : nullptr;
}
void Control_SiegeMove::LightWayThere() { // a press on the grey button says why it can't lead there
    SetLit(go_OutWarpPoint->GetComponent<Image>(), !WhyNotGo(Castle_WorldMap->_CastleTeam));
}
void Control_SiegeMove::OnClickOutMove() {
    // Asks again instead of trusting the colour of the button, since the player may have changed
    // his place since it was lit.
    if (const char* whyNot = WhyNotGo(Castle_WorldMap->_CastleTeam)) return ToastWords(whyNot);
    // If he is too early, the server says so.
    CastleOrders::Move(Game().curCastleIndex);
}
void Control_SiegeMove::Clear() {
    // Once the page is hidden, VisibleMap returns null and steps of the player no longer reach the
    // map.
    Object().SetActive(false);
}
