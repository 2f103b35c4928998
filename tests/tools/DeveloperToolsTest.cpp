// The tools that run in place of the game, for maps, figures and effects.
#include "ChangedForNow.h"
#include "InterfaceTest.h"

#include "art/field/Figure.h"
#include "engine/Assets.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "map/TemplatePack.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Tools.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/DeveloperTools.h"
#include "tools/IsometricWalker.h"
#include "tools/LogToTextScript.h"
#include "tools/ResourceManager.h"
#include "tools/debug/PeopleTools.h"
#include "tools/stage/AnimationToolCharacter.h"
#include "tools/stage/AnimationToolManager.h"
#include "tools/stage/EffectStopTest.h"
#include "tools/stage/JsonMapInfo.h"
#include "tools/stage/MapToolManager.h"
#include "tools/stage/MapToolPlayer.h"
#include "tools/stage/MinimapLine.h"
#include "tools/stage/SetAnimatorOverride.h"
#include "tools/stage/SkillToolCanvas.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/older/items/ItemInfinityScroll.h"
#include "world/Model.h"
#include "world/field/AssetInfos.h"

#include <thread>

// Nobody has signed in, and there is no state of the game at all.
class DeveloperToolsTest : public InterfaceTest {
protected:
    void SetUp() override {
        // The base is prepared first, then the templates are read, because tests below make
        // objects from them by name, such as "PCQuitManager".
        InterfaceTest::SetUp();
        Templates::ReadFolder("content/layout");
    }
    // Toggles the named tool and returns the first component of type T below the tools' layer.
    // Toggle answers with an empty text on success. The check doesn't stop the test, so a caller
    // can get an empty Ref when the tool fails to open.
    template <typename T>
    Ref<T> Open(const std::string& name) {
        EXPECT_EQ(DeveloperTools::Toggle(name), "");
        return DeveloperTools::Layer()->GetComponentInChildren<T>(true);
    }
    // The place of that figure in the lists of the tools.
    static int PlaceOf(const std::string& name) {
        // The list is held in a local variable so that both iterators come from the same one. A
        // name that isn't in it gives the length of the list, which is no valid place.
        const auto figures = ToolStage::Figures();
        const auto isMeant = [&](const ToolStage::Choice& figure) { return figure.Name == name; };
        return static_cast<int>(std::ranges::find_if(figures, isMeant) - figures.begin());
    }
};

// Every client has the layer for the tools from its start. But the tables are only read when a tool is opened.
TEST_F(DeveloperToolsTest, OnlyToolsReadTheTables) {
    // This is a reference to the shared table, not a copy. It is emptied first, because an earlier
    // test may have filled it, and then the checks would prove nothing about who reads it.
    auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    items.Clear();
    DeveloperTools::Layer();
    EXPECT_TRUE(items.Empty());
    EXPECT_EQ(DeveloperTools::Toggle("JobChangeDebugList"), "");
    EXPECT_FALSE(items.Empty());
}

TEST_F(DeveloperToolsTest, WhoClosesTheWindowIsAskedOverATool) {
    const Ref<SceneObject> above = SceneObject::Create("Canvas_Quit");
    // The question must be drawn above the tool's own canvas, or the tap on its button below would
    // not reach it.
    above->AddComponent<Canvas>()->SetSortingOrder(990);
    const auto quitting = Templates::Make<PCQuitManager>("PCQuitManager", above);
    Open<MapToolManager>("MapToolManager");
    // The ordinary interface is switched off while a tool is open, so the question about quitting
    // can't depend on it.
    EXPECT_FALSE(Screen->IsEnabled());
    App::CloseWindow();
    App::RunFrames(2);
    EXPECT_FALSE(App::IsQuitting());
    ASSERT_TRUE(Tap(quitting->Confirm->LeftBtn)); // the left button cancels
    EXPECT_FALSE(quitting->Confirm->Object().ActiveInHierarchy());
}

TEST_F(DeveloperToolsTest, AMapIsWalkedOver) {
    // The main camera from before the tool is kept, to check at the end that closing the tool
    // gives it back.
    const Ref<Camera> before = Camera::Main();
    const auto tool = Open<MapToolManager>("MapToolManager");
    ASSERT_TRUE(tool->Map);
    // Empty entries block nothing, so the path depends on the distance alone and not on how this
    // map is drawn.
    tool->Map->_AllTiles.assign(tool->Map->_AllTiles.size(), nullptr);
    const Int3 start = tool->_MyPC->CurrentTilePos(), goal = start + Int3(4, 2);
    tool->StartAstar(goal);
    // A slanting step counts as one. To go 4 across and 2 up takes 2 slanting and 2 straight
    // steps, so the path has 4 entries and not 6.
    EXPECT_EQ(tool->_Astar.Path().Count(), 4);
    // Gives the state of the effect for walking first and of the one for riding second. The player
    // is looked up again at each call.
    const auto dust = [&] {
        const MapToolPlayer& player = *tool->_MyPC;
        return std::pair(player._Moveeffect->ActiveSelf(), player._HorseMoveEffect->ActiveSelf());
    };
    App::RunFrames(2, 1.0 / 60);
    EXPECT_EQ(dust(), std::pair(true, false));
    // The horse is called in the middle of the way. After 45 frames, or 0.75 seconds, the dust of
    // the horse must have replaced that of the feet, and the walk goes on.
    tool->ClickHorseButton();
    App::RunFrames(45, 1.0 / 60);
    EXPECT_EQ(dust(), std::pair(false, true));
    // With these frames 242 have passed, about four seconds for the four steps. The figure has
    // arrived, so neither effect may be left on.
    App::RunFrames(195, 1.0 / 60);
    EXPECT_EQ(dust(), std::pair(false, false));
    EXPECT_EQ(tool->_MyPC->CurrentTilePos(), goal);
    EXPECT_LT(Vector3::Distance(tool->_MyPC->Object().Position(), tool->GetCelltoWorld(goal)), 0.01f);
    EXPECT_TRUE(tool->_MyPC->IsRiding());
    // The change of figure is tried while the player still rides. Otherwise the check after it
    // would hold without any work.
    tool->ChangeModel(PlaceOf("Archer_f")); // another player's figure comes on foot
    EXPECT_FALSE(tool->_MyPC->IsRiding());
    // A second toggle with the same name closes the tool. Two frames later it has been destroyed,
    // which the Ref shows by turning false.
    EXPECT_EQ(DeveloperTools::Toggle("MapToolManager"), "");
    App::RunFrames(2);
    EXPECT_FALSE(tool);
    EXPECT_EQ(Camera::Main(), before);
}

TEST_F(DeveloperToolsTest, PressesDuringAStepWaitForItsEnd) {
    const auto tool = Open<MapToolManager>("MapToolManager");
    tool->Map->_AllTiles.assign(tool->Map->_AllTiles.size(), nullptr);
    // A path of a single step, so that the presses below fall within it and nothing is left to
    // walk afterwards.
    tool->StartAstar(tool->_MyPC->CurrentTilePos() + Int3(1, 0));
    App::RunFrames(2, 1.0 / 60);
    // IsMove() is false while a step is under way and true again once the figure stands. The
    // assertion makes sure that the presses really come during the step.
    ASSERT_FALSE(tool->_MyPC->IsMove());
    // An odd number of presses, so that one change for each press would also end on the horse: on,
    // off, on.
    for (int press = 0; press < 3; ++press) tool->ClickHorseButton();
    App::RunFrames(60, 1.0 / 60);
    EXPECT_TRUE(tool->_MyPC->IsMove() && tool->_MyPC->IsRiding());
    EXPECT_EQ(tool->_MyPC->Object().GetComponentInChildren<Animator>()->Speed, 1) << "it stands at its usual pace";
}

TEST_F(DeveloperToolsTest, VillagersDontRide) {
    // The figure must be changed before the press, since the one with which the tool opens is able
    // to ride. The few frames give a press that waits the time to take effect.
    const auto tool = Open<MapToolManager>("MapToolManager");
    tool->ChangeModel(PlaceOf("villager_1"));
    tool->ClickHorseButton();
    App::RunFrames(4);
    EXPECT_FALSE(tool->_MyPC->IsRiding());
}

TEST_F(DeveloperToolsTest, LinesShowWhatTheSmallMapLeavesOut) {
    const auto tool = Open<MapToolManager>("MapToolManager");
    // Map 101 has a single record of margins. Its picture leaves out three eighths at the left, two at the right and
    // five at the top.
    tool->ClickMargins();
    const MinimapLine& lines = *tool->Lines;
    // The text gives the number of the record, then left, right, top and bottom in eighths.
    EXPECT_EQ(tool->Text_Margin->GetText(), "0번  왼쪽 3  오른쪽 2  위 5  아래 0");
    // A step of zero stays at the current record, which must be number 0 as there is just one.
    tool->StepMargin(0);
    EXPECT_EQ(lines.CurMarginIdx(), 0);
    // An eighth measures 96 along both axes of the screen, so its slanting side is 96 times the
    // root of 2, about 135.8.
    const float side = 96 * std::sqrt(2.f);            // the side of an eighth, which lies aslant on the screen
    // Of 8 eighths, 3 remain in both directions, so both sides of the rectangle must measure about
    // 407.3.
    constexpr int Breadth = 8 - 3 - 2, Height = 8 - 5; // the eighths that remain
    // Corners 1 and 2 span the breadth, corners 0 and 1 the height. The order of the corners
    // matters to whoever changes the drawing of the lines.
    EXPECT_NEAR(Vector3::Distance(lines.outRectLine[1], lines.outRectLine[2]), Breadth * side, 0.1f);
    EXPECT_NEAR(Vector3::Distance(lines.outRectLine[0], lines.outRectLine[1]), Height * side, 0.1f);
    // Left loses 3 and right 2, so the shift is (3 - 2) / 2 = 0.5 eighths, about 67.9. The 5 at
    // the top don't enter into this point.
    EXPECT_NEAR(Vector3::Distance(lines.positions[2], {0, 0, 0}), 0.5f * side, 0.1f)
        << "the middle moves by half of what the left side loses more than the right one";
}

TEST_F(DeveloperToolsTest, TilesUnderTallObjectsAreBlockedOnce) {
    const auto tool = Open<MapToolManager>("MapToolManager");
    MapObject& map = *tool->Map;
    // The tile on which the player starts has to stay open, or the check would shut him in.
    const Int3 open = tool->_MyPC->CurrentTilePos();
    tool->TileCheck();
    EXPECT_TRUE(map.CheckTileAccessible(open));
    // Blocked tiles are counted by comparing the entries with the one tile named "Block". The
    // second check must find the same number, so the outcome doesn't depend on how often the
    // button is pressed.
    const int closed = static_cast<int>(std::ranges::count(map._AllTiles, Tile::Named("Block")));
    tool->TileCheck();
    EXPECT_EQ(std::ranges::count(map._AllTiles, Tile::Named("Block")), closed) << "nothing is left to close";
}

// What a template brings to an inner map counts for those who make the map.
TEST_F(DeveloperToolsTest, ThingsOfTemplatesAreSetTurnedAndWrittenDown) {
    const TemporaryFolder folder;
    ASSERT_TRUE(HaveTemplates(folder, "map_prefab_0101", {{"Map_0101_00", R"(Map_0101_00
  Things
    box name=Rock with=ObjectTileCheck,ToolObjectRandomTuning _Correction=true _RandomScale=0.5 _RandomRotationY=true
      _Collider name=Body with=CapsuleCollider
  NPCContainer
    Camp
      NPCRegenContainer name=Guard NPC=101 NPCDirection=Random NPC_CreateGroup=2
      NPCRegenContainer name=Nobody
)"}}));
    const auto tool = Open<MapToolManager>("MapToolManager");
    // Waits for at least five seconds at most before giving up, as each of the 1000 rounds sleeps
    // 5 milliseconds. The frames are needed so that the tool can take over what has been read.
    for (int i = 0; i < 1000 && !tool->Stage->FindBelow("Rock"); ++i) { // the pack is read in the background
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
        App::RunFrame(0.01);
    }
    MapObject& map = *tool->Map;
    const Ref<SceneObject> rock = tool->Stage->FindBelow("Rock"), guard = tool->Stage->FindBelow("Guard");
    // Everything below uses these two objects, so the test ends here if the pack never arrived.
    ASSERT_TRUE(rock && guard);
    const Int3 free = tool->_MyPC->CurrentTilePos(), next = free + Int3(1, 0);
    const Vector3 place = tool->GetCelltoWorld(free);
    // The information is built anew at each call, so it follows what has been moved or blocked
    // since the last one. Building it also moves people, as the check of the guard's position
    // shows.
    const auto people = [&] { return JsonMapInfo(map, *map._MyMapInfo, "").li_NPCInfo; };
    // The guard is put beside the middle of the tile and 5 above it, to show that writing finds
    // the right tile and brings him into place.
    guard->SetPosition(place + Vector3(0.3f, 5, 0.3f));
    // "Nobody" has no NPC number and is left out, so only the guard is written.
    ASSERT_EQ(people().size(), 1u);
    // A row holds the NPC number, the two coordinates of the tile, the direction and the size of
    // the group, all as texts.
    const JsonMapInfo::Row written = people()[0];
    EXPECT_EQ(written[0] + " " + written[1] + " " + written[2], fmt::format("101 {} {}", free.X, free.Y));
    // A text that isn't a number is read as 8 and fails, so "Random" must have been turned into a
    // real direction before it was written.
    EXPECT_LT(ParseNumberOr(written[3], 8), 8) << "one of the eight directions, and the same each time";
    EXPECT_EQ(written[4], "2");
    // The call of people() has moved the guard himself: both the 0.3 aside and the height of 5 are
    // gone.
    EXPECT_EQ(guard->Position(), tool->ComputePosition(place));

    rock->SetPosition(place + Vector3(0.3f, 5, 0.3f));
    tool->RandomTuning();
    // With _RandomScale=0.5 the scale may lie between 0.5 and 1.5. The next check makes sure that
    // it was changed at all.
    EXPECT_NEAR(rock->LocalScale().X, 1, 0.5f);
    EXPECT_NE(rock->LocalScale().X, 1);
    // The neighbouring tile may be closed by the map itself. So its state is compared with the one
    // before, to show that the rock closes no more than its own tile.
    const bool wasOpen = map.CheckTileAccessible(next);
    tool->TileCheck();
    EXPECT_FALSE(map.CheckTileAccessible(free));
    EXPECT_EQ(map.CheckTileAccessible(next), wasOpen);
    // The rock was set at a height of 5 and has been brought down to just below the ground.
    EXPECT_NEAR(rock->Position().Y, -0.03f, 0.001f);
    EXPECT_TRUE(people().empty()) << "nobody stands in a rock";
    // Only the start of the list is compared: the first inner map has one row of warps, the second
    // has none.
    EXPECT_NE(JsonMapInfo(map, *map._MyMapInfo, "").Write().find(R"("li_InnerMapWarpInfo":[[["201","0","0","0"]],[],)"),
              std::string::npos);
}

TEST_F(DeveloperToolsTest, ButtonsFitTheFigure) {
    const auto tool = Open<AnimationToolManager>("AnimationToolManager");
    // The value of the enum is also the place of the button in the list, so the two must keep the
    // same order.
    const auto isShown = [&](TOOL_ANIMATION_TYPE type) {
        return tool->_AnimationButtons[static_cast<int>(type)]->Object().ActiveSelf();
    };
    EXPECT_TRUE(isShown(TOOL_ANIMATION_TYPE::DIE) && !isShown(TOOL_ANIMATION_TYPE::H_STAND));
    // After movement 0 the buttons for riding take the place of those for walking.
    tool->SetAnimation(0);
    EXPECT_TRUE(!isShown(TOOL_ANIMATION_TYPE::DIE) && isShown(TOOL_ANIMATION_TYPE::H_STAND));
    // The wolf is chosen while the figure rides, so the change itself has to end the riding and
    // hide the button for it.
    tool->ChangeModel(PlaceOf("Wolf")); // it can't ride
    EXPECT_FALSE(tool->_IsHorse || isShown(TOOL_ANIMATION_TYPE::RIDE));
}

TEST_F(DeveloperToolsTest, TheDeadRiseForEveryOtherMovement) {
    using enum TOOL_ANIMATION_TYPE;
    const auto tool = Open<AnimationToolManager>("AnimationToolManager");
    const Ref<Animator> figure = tool->_Character->Object().GetComponentInChildren<Animator>();
    const std::pair<TOOL_ANIMATION_TYPE, const char*> movements[]{{STAND, "Stand"}, {WALK, "Run"}, {HIT, "Hit"}};
    for (const auto& [next, shown] : movements) {
        // The figure dies again in each round, so that every movement is tried straight from death
        // and not from the movement before it.
        tool->SetAnimation(static_cast<int>(DIE));
        EXPECT_EQ(figure->Current().Name(), "Die");
        tool->SetAnimation(static_cast<int>(next));
        EXPECT_EQ(figure->Current().Name(), shown);
    }
}

TEST_F(DeveloperToolsTest, TheLogPanelKeepsTheNewest) {
    const auto panel = Open<LogToTextScript>("LogToTextScript");
    // The panel is opened before anything is logged, and the frames after the lines let it bring
    // its text up to date.
    panel->Open();
    for (int i = 1; i <= 40; ++i) Log::Info("line {}.", i);
    Log::Warning("careful");
    App::RunFrames(2);
    const std::string all = panel->logText->GetText();
    EXPECT_EQ(std::ranges::count(all, '\n'), 29);
    EXPECT_TRUE(all.find("line 12.") != all.npos && all.find("line 11.") == all.npos);
    EXPECT_EQ(all.find("careful"), all.npos);
    panel->Change();
    App::RunFrames(2);
    EXPECT_EQ(panel->logText->GetText(), "");
}

TEST_F(DeveloperToolsTest, EffectsPlayStopAndMove) {
    const auto tool = Open<EffectStopTest>("EffectStopTest");
    tool->ChangeEffect(3); // the effect of a blow
    App::RunFrames(1);
    // The particles are looked up only after the effect has been changed, since the stage holds
    // another effect before that.
    const Ref<ParticleSystem> blow = tool->Stage->GetComponentInChildren<ParticleSystem>();
    const Vector3 start = blow->Object().Position();
    App::RunFrames(60, 1.0 / 60);
    // After one second the blow has ended by itself, so the Play() below has to start it anew and
    // not merely let it go on.
    EXPECT_FALSE(blow->IsAlive());
    tool->Play();
    EXPECT_TRUE(blow->IsPlaying());
    tool->Stop();
    EXPECT_FALSE(blow->IsPlaying());
    tool->Move();
    App::RunFrames(30, 1.0 / 60);
    // In half a second it has moved 1.5 to the right, which is a speed of 3 per second.
    EXPECT_NEAR(blow->Object().Position().X, start.X + 1.5f, 0.1f);
    // Play also puts the effect back to where it started, so moving it doesn't add up from one try
    // to the next.
    tool->Play();
    EXPECT_EQ(blow->Object().Position(), start);
}

TEST_F(DeveloperToolsTest, SmokeThatHasRunOutRisesAgain) {
    const auto tool = Open<EffectStopTest>("EffectStopTest"); // it begins with the smoke
    App::RunFrames(60, 1.0 / 60);
    const Ref<ParticleSystem> smoke = tool->Stage->GetComponentInChildren<ParticleSystem>();
    // The key lets the smoke run out. The ten seconds that follow give the particles in the air
    // time to vanish.
    Input::Key(KeyCode::Space);
    App::RunFrames(600, 1.0 / 60);
    EXPECT_FALSE(smoke->IsPlaying());
    tool->Play();
    App::RunFrames(60, 1.0 / 60);
    EXPECT_TRUE(smoke->IsPlaying());
    // Smoke that plays but emits nothing would pass the check before, so the rate must have been
    // restored too.
    EXPECT_GT(smoke->EmissionRate, 1);
}

TEST_F(DeveloperToolsTest, TheCameraTurnsAroundANamedFigure) {
    const auto tool = Open<AnimationToolManager>("AnimationToolManager");
    App::RunFrames(2);
    const Vector3 before = tool->Eye->Object().Position();
    // A small distance is allowed, because six turns one after another add up errors of rounding.
    const auto isBack = [&] { return Vector3::Distance(tool->Eye->Object().Position(), before) < 0.01f; };
    constexpr int OneWay = 1, NoDirection = 2, AllAround = 6; // AllAround: turns of 60 degrees
    tool->Rotate(NoDirection);
    App::RunFrames(1);
    EXPECT_TRUE(isBack());
    for (int turns = 1; turns <= AllAround; ++turns) {
        tool->Rotate(OneWay);
        App::RunFrames(1);
        // Six turns of 60 degrees make a full circle, so the camera must be back after the sixth
        // and not after any earlier one.
        EXPECT_EQ(isBack(), turns == AllAround) << turns;
    }
    tool->CameraShake(0.5f);
    App::RunFrames(3, 0.01);
    EXPECT_FALSE(isBack());
    // The second shake begins while the first still holds the camera out of place. It must come to
    // rest at the original position and not at the shaken one.
    tool->CameraShake(0.5f);
    App::RunFrames(40, 0.01);
    EXPECT_TRUE(isBack()) << "the camera has come to rest";
    const Vector2 name = tool->_NameCanvas->_NameText->Object().Rectangle()->AnchoredPosition();
    // The name stands in the middle: its distance from the left is half the breadth of the canvas,
    // with 2 units allowed.
    EXPECT_NEAR(name.X, tool->_NameCanvas->Object().Rectangle()->MeasuredSize().X / 2, 2);
    EXPECT_EQ(tool->_NameCanvas->_NameText->GetText(), "무사 (남)");
}

TEST_F(DeveloperToolsTest, FiguresGoWhereStickAndKeysLead) {
    const auto make = [](const char* name, const Vector3& place) {
        const Ref<SceneObject> figure = SceneObject::Create(name);
        figure->SetPosition(place);
        figure->AddComponent<Animator>();
        figure->AddComponent<IsometricCharacterRenderer_Tavrin>();
        figure->AddComponent<FlatCollider>();
        return figure;
    };
    // The figures start 40 apart, so that their colliders can't touch while they walk.
    const Vector3 far(40, 0, 0);
    const Ref<SceneObject> steered = make("Steered", {}), led = make("Led", far);
    const auto control = steered->AddComponent<IsometricPlayerMovementController_Tavrin>();
    control->movementSpeed = 3;
    control->joystick = Make<Joystick>("Stick", {0, 0, 100, 100});
    led->AddComponent<TestPlayerMovement>();
    const auto shows = [](const Ref<SceneObject>& figure) {
        return figure->GetComponent<Animator>()->Current().Name();
    };
    Pass(0.1);
    EXPECT_EQ(shows(steered), "NPC_Stand_N");
    control->joystick->SetDirection({1, 1});
    for (KeyCode key : {KeyCode::RightArrow, KeyCode::W}) Input::KeyDown({.Key = key});
    Pass(1, 0.02);
    // The stick points to (1, 1), whose length is 1.41, but it counts as 1. So one second at speed
    // 3 leads 3 units away.
    EXPECT_NEAR(steered->Position().Length(), 3, 0.1) << "slanting no faster than straight on";
    // The keys add up without such a limit: 2 along each axis in one second, about 2.83 in all.
    EXPECT_NEAR(Vector3::Distance(led->Position(), far), 2 * std::sqrt(2.f), 0.1) << "by keys it is";
    EXPECT_EQ(shows(steered), "NPC_Walk_NE");

    control->joystick->LetGo();
    for (KeyCode key : {KeyCode::RightArrow, KeyCode::W}) Input::KeyUp(key);
    // Nothing may have been logged about the figure so far, or the check after they meet would
    // prove nothing.
    EXPECT_FALSE(HasLogged("Steered"));
    led->SetPosition(steered->Position());
    Pass(0.1);
    // A figure that stops keeps looking where it last went. It stood facing N at the beginning and
    // now faces NE.
    EXPECT_EQ(shows(steered), "NPC_Stand_NE");
    EXPECT_TRUE(HasLogged("Steered")) << "they meet";
}

TEST_F(DeveloperToolsTest, SetsTellWhatTheyHaveNot) {
    const auto tool = Open<PCTest>("PCTest");
    // The presses build on one another, since the same tool takes them in this order. A nullptr
    // means that the press must say nothing, such as the first step back among the pets, while the
    // second is refused.
    const std::pair<void (PCTest::*)(), const char*> presses[] = {
        {&PCTest::PrevPCSet, "이전 PCSet이 없습니다."},
        {&PCTest::PrevNPCSet, "NPCSet 상태가 아닙니다."},
        {&PCTest::NPCSetting, nullptr},
        {&PCTest::NextPCSet, "PCSet 상태가 아닙니다."},
        {&PCTest::RunAnimation, "NPCSet/PetSet은 RunAnimation이 존재하지 않습니다."},
        {&PCTest::PrevPetSet, nullptr},
        {&PCTest::PrevPetSet, "이전 PetSet이 없습니다."}};
    for (const auto& [press, told] : presses) {
        // Without this, a message from an earlier press could satisfy the check for the present
        // one.
        Logged.Clear();
        (tool.Get()->*press)();
        if (told)
            EXPECT_TRUE(HasLogged(told));
        else
            EXPECT_TRUE(Logged.Empty());
    }
    tool->PCSetting();
    tool->NextPCSet();
    EXPECT_EQ(tool->Text_ControllerName->GetText(), "PC 1");
    // The label for pets still shows where the presses above have left it, although the tool is
    // back at the sets for players.
    EXPECT_EQ(tool->Text_ControllerName_Pet->GetText(), "Pet -1");
}

TEST_F(DeveloperToolsTest, AFigurePlaysTheClipsOfAnother) {
    const Ref<SceneObject> figure = SceneObject::Create("figure");
    const auto animator = figure->AddComponent<Animator>();
    const auto clips = [](int count) {
        List<std::string> names;
        for (int i = 0; i < count; ++i) names.Add(fmt::format("clip {}", i));
        return names;
    };
    // Plays a state and returns the length of its clip, rounded. As clip i is given the length 100
    // + i below, a result of 107 means clip 7.
    const auto plays = [&](const char* state) {
        animator->Play(state);
        return std::lround(animator->Current().Length());
    };
    std::string table;
    // There are 56 clips, as many as the longest of the three lists needs.
    for (int i = 0; i < 56; ++i) table += fmt::format(R"({}"clip {}": {{"length": {}}})", i ? ", " : "", i, 100 + i);
    ASSERT_TRUE(AnimationTable::Read(R"({"clips": {)" + table + "}}"));
    const auto npc = figure->AddComponent<SetAnimatorOverride_NPC>();
    npc->animationClips = clips(42);
    npc->Override();
    // The place in the list decides which state a clip is for. Atk_W is at 7, then Dead and Dying,
    // which have no direction, take one place each, and Walk_W is the last of the 42 at 41.
    EXPECT_EQ(plays("HyangDan_000000_Atk_W"), 107);
    EXPECT_EQ(plays("HyangDan_000000_Dead"), 108);
    EXPECT_EQ(plays("HyangDan_000000_Dying"), 109);
    EXPECT_EQ(plays("HyangDan_000000_Hit_NE"), 112);
    EXPECT_EQ(plays("HyangDan_000000_Walk_W"), 141);
    const auto pet = figure->AddComponent<SetAnimatorOverride_Pet>();
    pet->animationClips = clips(32);
    pet->Override();
    EXPECT_EQ(plays("0000_KCustomTeddyBear_Bored2_SW"), 114);
    const auto player = figure->AddComponent<SetAnimatorOverride>();
    player->animationClips = clips(56);
    player->Override();
    EXPECT_EQ(plays("60000000_HWalk_E"), 124);
    // The table is shared by the whole program, so its made-up lengths must not remain for the
    // tests that follow.
    AnimationTable::Clear();
}

TEST_F(DeveloperToolsTest, ToolsGetWhatThePacksHave) {
    PackWriter bodies, looks;
    // Model and information lie in two packs and are joined only by the name "Wolf".
    bodies.Add("Wolf", ObjectTemplate::PackType, "Model bare");
    looks.Add("Wolf", NPCInfo::PackType, R"({"Index": 9})");
    // Both packs are put in place before the tool is opened, and the two variables hold them until
    // the test ends.
    ChangedForNow models(DataHolder::Instance().AssetBundle_NPCModel, ContentPack::OpenBytes(bodies.Bytes()));
    ChangedForNow infos(DataHolder::Instance().AssetBundle_NPCInfo, ContentPack::OpenBytes(looks.Bytes()));
    EXPECT_EQ(DeveloperTools::Toggle("CoolTest"), "");
    ResourceManager& resources = *ResourceManager::Instance;
    const Ref<Model> wolf = resources.GetNPCModel("Wolf");
    ASSERT_TRUE(wolf);
    // The model is handed out switched off, as a pattern to be copied.
    EXPECT_FALSE(wolf->Object().ActiveInHierarchy());
    EXPECT_TRUE(wolf->Object().GetComponentInChildren<Figure>(true)) << "a copy has to be seen";
    // A second request gives the very same object, so whoever changes it changes it for the others
    // as well.
    EXPECT_EQ(resources.GetNPCModel("Wolf"), wolf);
    EXPECT_EQ(resources.GetNPCInfo("Wolf")->Index, 9);
    // What a pack lacks comes back empty, and a name from the pack of NPCs isn't found among the
    // characters.
    EXPECT_FALSE(resources.GetNPCModel("Tiger"));
    EXPECT_FALSE(resources.GetCharacterModel("Wolf"));
    EXPECT_FALSE(resources.GetSprite("Icon_Wolf", AtlasType::MapAtlas));
}

TEST_F(DeveloperToolsTest, AToolDrivesANumberOfAMaterial) {
    const Ref<SceneObject> body = SceneObject::Create("body");
    const auto skin = Material::Create("Skin");
    // The material is shared and not copied for the renderer, so the change can be read from skin
    // itself.
    body->AddComponent<MeshRenderer>()->SharedMaterials = {skin};
    const auto tint = body->AddComponent<changethetint>();
    tint->_u_Name = "_Tint";
    tint->_u_Texture = 0.3f;
    App::RunFrame(0.01);
    EXPECT_EQ(skin->GetFloat("_Tint"), 0.3f);
}

TEST_F(DeveloperToolsTest, AGridFillsItsViewAndKeepsItsCells) {
    const auto grid = Open<ItemInfinityScroll>("ItemGridTest");
    App::RunFrames(2);
    const int cells = grid->BaseItems.Count();
    EXPECT_EQ(grid->ColCount, 3);
    EXPECT_NEAR(grid->BaseItems[0]->Height(), 140, 0.1f) << "a quarter of the view, without what lies between them";
    // Collects the numbers that can be seen now. Cells are used again for other entries, so their
    // texts tell more than the cells do.
    const auto shown = [&] {
        std::set<std::string> numbers;
        for (const Ref<Text>& text : grid->Object().GetComponentsInChildren<Text>()) numbers.insert(text->GetText());
        return numbers;
    };
    EXPECT_TRUE(shown().contains("0") && !shown().contains("99"));
    grid->SetLine(34);
    EXPECT_TRUE(shown().contains("99") && !shown().contains("0"));
    // Scrolling only fills the cells with other numbers. A growing count would mean that new ones
    // are made on the way.
    EXPECT_EQ(grid->BaseItems.Count(), cells);
}
