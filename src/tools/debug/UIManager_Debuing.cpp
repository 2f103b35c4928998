/*
 * Carries out the presses on the developers' panel by switching flags, figures and windows that
 * belong to the running game, and answers with toasts, button colours or lines in the log. Most
 * switches flip a value that the game itself keeps, so the panel has little state of its own: the
 * tile check, the number of rounds and the running routine that rebuilds figures. A listener
 * registered at the start finds the panel whenever the developer panels are switched, and shows or
 * hides its button. Figures are rebuilt either at once or over time, one random player per round.
 */
#include "tools/debug/UIManager_Debuing.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Random.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Material.h"
#include "engine/world/PostProcessing.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/GameScreen.h"
#include "map/MapObject.h"
#include "map/SimpleShaker.h"
#include "net/Requests.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tools/DeveloperTools.h"
#include "tools/debug/Debugging_Skill_Frame.h"
#include "tools/debug/PeopleTools.h"
#include "tools/debug/PoolChecks.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/YutnoriManager.h"
#include "ui/events/YutnoriMovement.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/messages/MsgMover.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/DevMarks.h"
#include "world/control/PlayerControl.h"
#include "world/control/PressedTile.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/PCManage.h"

COMPONENT(TestCodes, Component, FIELDS(List_String), ACTIONS(SimpleShaker_MsgTest, MsgMover_MsgTest))
COMPONENT(UIManager_Debuing, Component,
          FIELDS(TestCodes, skillFrame_Tester, Bebugging_Panel, Bebugging_Button, _obj_MemoryTest, _obj_Tools,
                 _Text_LightOnOffOverride, Fog_Text, _Text_SKillEffectOptimizet, Button_TileCheck, Button_Test),
          ACTIONS(Click_ClearMemory, MemoryClear, Click_MemotyTest_OnOff, ClickBebuggingButton,
                  OnClick_SKillEffectOptimize_New, Click_LightOnOff, OnClickPostProcess, OnClickFogShader,
                  OnClickFogActive, OnClickTuotorial, PlayCameraAction, SwitchEffect, PlayFade, ShakeCamera, ChangeBlur,
                  StrikeField, CountObjects, CheckEffects, ClickMarks, ScreenSwitch, SetPlayerController_Test,
                  ChangeChar_Test, TellPcIndex, ClickTools, OpenTool, PlayEvent, SwitchTest, ClickServerMap, MoveTest,
                  CheckTile, CallNpc, LockDebug, HoldCharacter))

void TestCodes::SimpleShaker_MsgTest() {
    OwnCharacter()->shaker->WriteMessage(List_String, 0.1f);
}
void TestCodes::MsgMover_MsgTest() {
    MsgMover& mover = *MainScreen()->_MsgMover;
    // AddList takes no texts, so they are put into the mover before the call; Report gets the same
    // texts directly.
    mover._List_TestStr = List_String;
    mover.AddList();
    mover.Report(List_String);
}

// Initialising this constant is what registers the listener. The listener looks for the panel at
// each call instead of keeping it, because the panel may not exist yet when the switch changes.
static const bool isShownWithThePanels = DeveloperPanels::Switched.Add([](bool on) {
    const Ref<UIManager_Debuing> switches = UIManager_Debuing::Find();
    if (!switches) return;
    ShowPart(switches->Bebugging_Button, on);
    switches->FogObjectSet();
}) != 0;

// The result is null both before the window manager exists and while it holds no panel, so callers
// have to check it.
Ref<UIManager_Debuing> UIManager_Debuing::Find() {
    const Ref<SceneObject> holder = UIManager::instance ? UIManager::instance->_UIManager_Debuing : nullptr;
    return holder ? holder->GetComponentInChildren<UIManager_Debuing>(true) : nullptr;
}

void UIManager_Debuing::Created() {
    FogMaterial = Material::Create("Fog", "Fog_Standard");
    FogTempMaterial = Material::Create("Fog_Temp", "Fog_Mobile");
}

// --- Memory

void UIManager_Debuing::Click_ClearMemory() {
    // The bodies and closed windows go first, so that what only they used is no longer in use when
    // MemoryClear runs. That method is named as text here and in the list of actions, and both
    // must change if it is renamed.
    Game().pcManage->ClearDic();
    UIManager::instance->UIReleaceClosed();
    After("MemoryClear", 1);
}
void UIManager_Debuing::MemoryClear() {
    Game().GMMemoryClear();
}
void UIManager_Debuing::Click_MemotyTest_OnOff() {
    // The new state comes from what is visible now and not from a flag, so the switch stays right
    // if something else hides the buttons.
    ShowPart(_obj_MemoryTest, !IsShown(_obj_MemoryTest));
}

// --- Figures

void UIManager_Debuing::ScreenSwitch(const std::string& operation) {
    UIManager::instance->BaseScreenUI_->RunAction(operation);
}

// All rounds run within one press without a pause, unlike those of IE_ChangeChar_Test. Without a
// character the loop doesn't begin.
void UIManager_Debuing::SetPlayerController_Test() {
    const Ref<PC> own = OwnCharacter();
    for (int i = 0; own && i < Test_SetPlayerController_Test_Time; ++i) own->ChangeChar();
}
// Stopping the earlier run first means that a second press starts the rounds again instead of
// letting two runs change figures side by side.
void UIManager_Debuing::ChangeChar_Test() {
    Stop(IE_TestChangeChar_Test);
    Start(IE_TestChangeChar_Test, IE_ChangeChar_Test());
}
// The look of a player's transformation, if his figure has to change to show it.
static std::optional<int> PC_NeedTransform(uint32_t unique) {
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<PC>();
    if (!player) {
        Log::Error("PC_NeedTransform_Not Equipable character:{}", unique);
        return std::nullopt;
    }
    // The form 0 stands for no transformation. A form that the table doesn't know is treated the
    // same way, and the player's own pcIndex is used.
    const int form = player->transformInfo ? player->transformInfo->iTransformID : 0;
    const auto& forms = TextDataHolder::GetTextData_TransformInfo();
    const bool isKnown = form != 0 && forms.m_dicTextData_TransformInfo.Contains(form);
    const int pcinfo_index = isKnown ? forms.GetPcInfoIndex(form) : player->pcIndex;
    if (pcinfo_index == 0) {
        Log::Error("pcInfo null");
        return std::nullopt;
    }
    // The same index needs no new figure, but only if pcInfo is there. With pcIndex 12 and no
    // transformation the result is empty when pcInfo exists, and 12 when it is null, so that the
    // figure is still built.
    if (player->pcInfo && pcinfo_index == player->pcIndex) return std::nullopt;
    return pcinfo_index;
}
Routine UIManager_Debuing::IE_ChangeChar_Test() {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    for (int round = 0; round < Test_SetPlayerController_Test_Time; ++round) {
        // The list is made anew in each round, because players can come and go during the wait.
        // The check of myType leaves out figures that are PC objects but have another type.
        List<Ref<PC>> others;
        for (const auto& [unique, one] : field.liveFieldDic)
            if (const Ref<PC> player = one.As<PC>(); player && player->myType == CharacterType::PC) others.Add(player);
        // An empty list has no index to draw, so such a round only waits.
        if (!others.Empty()) {
            const Ref<PC> player = others[Random::Range(0, others.Count())];
            if (const std::optional<int> look = PC_NeedTransform(player->unique)) {
                // ChangeChar takes no argument, so the look has to be in pcIndex before the call.
                // A player who already has the right look is left alone, and the round counts all
                // the same.
                player->pcIndex = *look;
                player->ChangeChar();
            }
        }
        co_await Seconds(0.2f);
    }
}
void UIManager_Debuing::TellPcIndex() {
    GameScreen::Toast(fmt::format("PC {}", Game().FindPcIndexTest()), true);
}

void UIManager_Debuing::CallNpc() {
    const Ref<NPC> npc = npccontroltest::Nearest();
    if (!npc) return;
    const Int3 own = OwnCharacter()->finaltilexy;
    // The NPC goes one tile further along X: if the character stands on 40, 12, it is put on 41,
    // 12.
    npc->TestValPos(own.X + 1, own.Y);
}

// --- Tools and tests

void UIManager_Debuing::ClickBebuggingButton() {
    ShowPart(Bebugging_Panel, !IsShown(Bebugging_Panel));
    // With false this changes no setting; it only writes the present one on the label, which may
    // be out of date when the panel opens.
    Process_SKillEffectOptimize_New(false);
}
void UIManager_Debuing::OnClick_SKillEffectOptimize_New() {
    Process_SKillEffectOptimize_New(true);
}
void UIManager_Debuing::Process_SKillEffectOptimize_New(bool bClick) {
    // A reference to the game's option, so that the flip is stored there and the label below shows
    // the new value.
    bool& isNew = Game().gameOption->bSkillEffectNewOptimization;
    if (bClick) isNew = !isNew;
    _Text_SKillEffectOptimizet->SetText(isNew ? "새기능사용중" : "구기능사용중");
}
void UIManager_Debuing::ClickTools() {
    ShowPart(_obj_Tools, !IsShown(_obj_Tools));
}
void UIManager_Debuing::OpenTool(const std::string& tool) {
    DeveloperTools::Toggle(tool);
}

// A game is started only if its part of the event window is active. "Betting" is handled before
// the check of the board, because that check returns and would keep the throw from starting
// whenever the board isn't open. Other names do nothing.
void UIManager_Debuing::PlayEvent(const std::string& game) {
    constexpr enum_UICon Events = enum_UICon::UICon_Event;
    const auto throws = PartOf<BettingEventCon>(Events);
    const auto board = PartOf<YutnoriManager>(Events);
    if (game == "Betting" && throws && throws->Object().ActiveInHierarchy()) throws->Test();
    if (!board || !board->Object().ActiveInHierarchy()) return;
    if (game == "Yutnori") board->YutnotiTestAuto();
    if (game == "Movement") board->_YutnoriMovement->Test_SetMovement();
}

// Returns a reference, so that SwitchTest can read and change the option through it.
// InventedBosses has no case of its own and is reached through the default.
static bool& FlagOf(int testMode) {
    GameOption& option = *Game().gameOption;
    switch (testMode) {
    case UIManager_Debuing::MovesInNames: return option.b_MoveTest_On_Name;
    case UIManager_Debuing::StepsInChat: return option.b_MoveTest_Log_On_Chat;
    case UIManager_Debuing::FixedSteps: return option.b_MoveTest_FixedUpdateDelta;
    default: return option._b_BossArea_ClientTest;
    }
}
// Shows how everybody moves in place of the names, or the names again.
static void ShowMovesInNames(bool on) {
    // Only figures that are in the field at this moment are changed. Those without a name text are
    // skipped. When the mode ends, players and NPCs get their names back in different ways, as an
    // NPC takes its text from its label.
    for (const auto& [unique, one] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<Character> somebody = one.As<Character>();
        if (!somebody || !somebody->Text_Name) continue;
        const Ref<PC> player = one.As<PC>();
        if (on)
            somebody->NameEdit();
        else if (player)
            player->SetName();
        else if (const Ref<NPC> npc = one.As<NPC>())
            npc->Text_Name->SetText(npc->TextOf(NPC::Label::OverHead));
        // A player's second text is hidden while the name shows movement, and comes back with the
        // name.
        if (player) ShowPart(player->Text_MyungHo, !on);
    }
}
void UIManager_Debuing::SwitchTest(int mode) {
    bool& isOn = FlagOf(mode);
    isOn = !isOn;
    // The mode is also the place of its button in Button_Test, so the buttons must lie in the
    // order of TestMode.
    Button_Test[mode]->SetColor(isOn ? Color::Red : Color::White);
    // The other modes only need their flag, but names that are already on the screen have to be
    // rewritten at once.
    if (mode == MovesInNames) ShowMovesInNames(isOn);
}

// --- Counts and checks

void UIManager_Debuing::CountObjects() {
    GameScreen::Toast(FormatNumber(PoolChecks::CheckPoolItem(), "#,##0"), true);
}
void UIManager_Debuing::CheckEffects() {
    const int findings = PoolChecks::CheckPoolItemHaseffectEndEvent();
    // The toast gives only the number, and its second argument is true only if nothing was found.
    GameScreen::Toast(fmt::format("EffectEndEvent : {}", findings), findings == 0);
}

// Several reasons can block the input at the same time, so all of them are joined. A dash stands
// for none, which keeps the toast from being empty.
void UIManager_Debuing::LockDebug() {
    List<std::string> reasons;
    for (const UILock reason : Requests::Reasons()) reasons.Add(std::string(EnumName(reason)));
    const std::string locks = reasons.Empty() ? "-" : Join(reasons, ", ");
    Log::Info("LockDebug : {}", locks);
    GameScreen::Toast(locks, reasons.Empty());
}

void UIManager_Debuing::HoldCharacter() {
    PlayerControl& control = *Game().playerControl;
    // The value changes between 0 and 1, and anything other than 0 goes back to 0.
    control.Test_MadValue = control.Test_MadValue == 0 ? 1 : 0;
    // This is asked after the change, so the answer already includes it. After letting go it can
    // still name another reason. Null means that there is none, and the dash replaces it because
    // fmt can't print a null string.
    const char* why = control.WhyNotAct();
    GameScreen::Toast(fmt::format("WhyNotAct : {}", why ? why : "-"), control.Test_MadValue == 0);
}

// --- The ground

void UIManager_Debuing::ClickMarks() {
    DevMarks::Get().SwitchMarks();
}
void UIManager_Debuing::ClickServerMap() {
    DevMarks::Get().SwitchServerMap();
}

// Only the sign of the step counts: 5 does the same as 1.
void UIManager_Debuing::MoveTest(int step) {
    DevMarks& marks = DevMarks::Get();
    if (step > 0)
        marks.TestMoveUp();
    else if (step < 0)
        marks.TestMoveDown();
    else
        marks.TestMoveStop();
}

void UIManager_Debuing::CheckTile() {
    bTileCheckState = !bTileCheckState;
    Button_TileCheck->SetColor(bTileCheckState ? Color::Red : Color::White);
    // The listener is added and removed together with the flag, so it is registered once at most.
    // Code that changed bTileCheckState elsewhere would break this pairing.
    if (bTileCheckState)
        PressedTile::Told.Add(this, &UIManager_Debuing::TellTile);
    else
        PressedTile::Told.Remove(this, &UIManager_Debuing::TellTile);
}
// Called for each pressed tile while the check is on. Without a loaded map there is no toast;
// otherwise its second argument tells whether the tile can be entered.
void UIManager_Debuing::TellTile(const Int3& tile) {
    const Ref<MapObject> map = MapObject::Loaded();
    if (map) GameScreen::Toast(fmt::format("{}, {}", tile.X, tile.Y), map->CheckTileAccessible(tile));
}
