// What the player does with his character: by touches, keys and the stick.
#include "world/ControlTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Toggle.h"
#include "game/Settings.h"
#include "game/records/QuestRecords.h"
#include "game/rules/SiegeRules.h"
#include "map/StepsBetween.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/enums/Settings.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "ui/hud/Interact_Button_ManageMent.h"
#include "world/control/DevMarks.h"
#include "world/field/ShutGates.h"

// Plays the player: touches, keys, the stick and the buttons go to `control`, and the tests look
// at where his character `own` goes, whom he has selected and what is asked of the server. He
// begins on tile (100, 100), from which the other tiles are chosen. Selecting somebody and acting
// on him are two steps, seen in GetClickedTarget and in the state of the buttons. The tests also
// take the server's part, by creating and removing things in the field and by calling some Receive
// methods themselves.
TEST_F(ControlTest, ATouchOnTheGroundLeadsThereOrAsNearAsItGoes) {
    WalkTo({104, 101});
    EXPECT_FALSE(control->CanAct()) << "it walks";
    Pass(6);
    EXPECT_EQ(own->curtilexy, Int3(104, 101));
    EXPECT_EQ(control->GetFinalDest(), Int3());

    const Int3 walledIn{107, 101};
    // The goal and the eight tiles around it are walled, so the nearest free ones are two steps
    // from its middle.
    for (int x = -1; x <= 1; ++x)
        for (int y = -1; y <= 1; ++y) Wall(walledIn + Int3(x, y));
    WalkTo(walledIn);
    Pass(6);
    EXPECT_LE(StepsBetween(own->curtilexy, walledIn), 2) << own->curtilexy.X;
    EXPECT_EQ(control->HaveWeActTarget(), PlayerControl::NoTarget) << "it has given up";
}

TEST_F(ControlTest, NobodyWalksWhileTheScreenIsLocked) {
    control->SetLock(true, "a test");
    const Int3 before = own->curtilexy;
    // The same tile is reached in the test above, so it is the lock that keeps him here.
    WalkTo({104, 101});
    Pass(1);
    EXPECT_EQ(own->curtilexy, before);
}

TEST_F(ControlTest, WhoeverPressesAnIconStopsForTheTalk) {
    const Ref<NPC> first = Hare(8, 100, 98), second = Hare(9, 100, 104);
    const auto facing = [&] { return first->_ModelSocket->Object().Rotation().EulerAngles().Y; };
    const float before = facing();
    first->ClickIcon();
    Pass(0.1);
    EXPECT_NE(facing(), before);
    // This walk would lead away from the talk. The second icon must end it, which leaves an empty
    // goal.
    WalkTo({110, 100});
    second->ClickIcon();
    EXPECT_EQ(control->ClickNpc, second);
    Pass(0.1);
    EXPECT_EQ(control->ClickNpc, second) << "no further step ends it";
    EXPECT_EQ(control->GetFinalDest(), Int3());
    Pass(1);
    EXPECT_FLOAT_EQ(facing(), before) << "nobody talks to it any more";
}

TEST_F(ControlTest, TheStickSlidesAlongWalls) {
    using Neighbour::NorthEast, Neighbour::East;
    const Int3 north(100, 101), northEast(101, 101), east(101, 100), southEast(101, 99), heldAgainstIt;
    // A blocked direction gives way first to its clockwise neighbour and then to the
    // counterclockwise one: north-east to east, then north. With all three walled, the answer is
    // false.
    const struct {
        int Direction;
        std::vector<Int3> Walls;
        Int3 Expected;
    } pushes[] = {{NorthEast, {}, northEast},
                  {NorthEast, {northEast}, east},
                  {NorthEast, {northEast, east}, north},
                  {East, {east}, southEast},
                  {East, {east, southEast}, northEast},
                  {East, {east, southEast, northEast}, heldAgainstIt}};
    for (const auto& push : pushes) {
        Field()._OccupiedManage._OccupiedTile.clear();
        for (const Int3& wall : push.Walls) Wall(wall);
        const Int3 next = Character::GetNextTileofDir({100, 100}, push.Direction);
        Int3 found;
        EXPECT_EQ(control->GetFinalJoyTarget(push.Direction, {100, 100}, next, found), push.Expected != heldAgainstIt);
        EXPECT_EQ(found, push.Expected) << push.Direction << " " << push.Walls.size();
    }
}

TEST_F(ControlTest, KeysPushTheStickAndLetItGo) {
    Input::KeyDown({.Key = KeyCode::W});
    Pass(2);
    EXPECT_EQ(own->curtilexy.X, own->curtilexy.Y) << "straight up on the screen";
    EXPECT_GT(own->curtilexy.X, 101);
    EXPECT_TRUE(control->IsSteered());
    Input::KeyUp(KeyCode::W);
    Pass(2);
    EXPECT_EQ(control->joystick->Direction(), Vector2());
    // Two seconds after the release, so that a step still under way has come to its end.
    const Int3 rests = own->curtilexy;
    Pass(1);
    EXPECT_EQ(own->curtilexy, rests);

    UIManager::instance->UIInvisibleInut(&own->Object()); // as when somebody talks to the player
    Input::KeyDown({.Key = KeyCode::W});
    Pass(1);
    EXPECT_EQ(own->curtilexy, rests);
    // Let go while the screen is still locked, so that no held key moves him when the lock falls.
    Input::KeyUp(KeyCode::W);
    UIManager::instance->UIInvisibleRemove(&own->Object());
}

TEST_F(ControlTest, ATouchPicksWhatThePlayerMostLikelyMeans) {
    const Ref<NPC> hare = Hare(8, 103, 100), other = Hare(9, 106, 100);
    constexpr uint32_t Loot = 10;
    Drops(Loot, {104, 104});
    const Ref<Clickable> item = Field().liveFieldDic[Loot];
    // The hits are given nothing but their object. What is chosen thus depends on the objects and
    // their order, not on distances.
    const auto pick = [&](const List<Ref<Clickable>>& under) {
        List<RayHit> hits;
        for (const Ref<Clickable>& object : under) {
            RayHit hit;
            hit.Object = &object->Object();
            hits.Add(hit);
        }
        return control->FindRaybyScore(hits);
    };
    EXPECT_EQ(pick({hare, other}), Ref<Clickable>(hare)) << "the first of equals";
    EXPECT_EQ(pick({hare, item}), item);
    EXPECT_FALSE(pick({own}));
    // It comes second in the list and still wins, so an attacker goes before the order.
    Field().dic_Attacker.Set(other->unique, 1.f);
    EXPECT_EQ(pick({hare, other}), Ref<Clickable>(other)) << "who attacks";
    hare->deadOrAlive = DeadOrAlive::DEAD;
    EXPECT_FALSE(pick({hare}));
}

TEST_F(ControlTest, TheFirstTouchSelectsTheSecondAttacks) {
    const Ref<NPC> hare = Hare(8, 106, 100);
    control->ProcessObjClick_FromOut(hare);
    EXPECT_EQ(control->GetClickedTarget(), Ref<Clickable>(hare));
    EXPECT_FALSE(control->AttackButtonStatus());
    Pass(1);
    EXPECT_EQ(own->curtilexy, Int3(100, 100));

    control->ProcessObjClick_FromOut(hare);
    EXPECT_TRUE(control->AttackButtonStatus());
    Pass(6);
    EXPECT_TRUE(control->IsNetworkLock()) << "it has come near and struck";
    EXPECT_LE(StepsBetween(own->curtilexy, {106, 100}), own->GetAttackRange() + hare->bodySize);

    // When the foe leaves the field, the selection and the thing to act on must both go with it.
    Field().RemoveFieldObject(hare->unique);
    EXPECT_FALSE(control->GetClickedTarget());
    EXPECT_EQ(control->HaveWeActTarget(), PlayerControl::NoTarget);
}

// The buttons for loot beside the player press it for him. The first press selects it, the second one picks it up.
TEST_F(ControlTest, APressOnTheButtonOfLootPicksItUp) {
    constexpr uint32_t Loot = 10;
    SettingsArrive();
    Drops(Loot, {101, 100});
    for (int presses = 0; presses < 2; ++presses) control->ProcessObjClick_FromOut(Field().liveFieldDic[Loot]);
    const List<CP_FieldItem_Pickup> asked = network->SentOf<CP_FieldItem_Pickup>();
    ASSERT_FALSE(asked.Empty());
    EXPECT_EQ(asked[0].uFieldUnique, Loot);
}

// The next thing has come to lie under the finger.
TEST_F(ControlTest, LootIsPickedUpAsQuicklyAsItsButtonIsPressed) {
    SettingsArrive();
    for (const uint32_t loot : {10, 11, 12})
        Game().networkProcess->CreateFieldItem(loot, own->unique, 101, 100, Thing); // his own
    Pass(1);
    const auto& buttons = screen->Interact_Button_ManageMent_->PCEvent._Dic_Interact_Button;
    ASSERT_EQ(buttons.Count(), 3);
    // Taken once: the later taps hit whichever button has moved to this point.
    const Vector2 point = MiddleOf(buttons[12]->_button->Object());
    // It takes one press to select and one to pick up, so four presses fetch two of the three.
    for (int press = 0; press < 4; ++press) {
        Input::Tap(point);
        Pass(0.1);
        // Answers as the server would, by taking what was asked for out of the field.
        for (const CP_FieldItem_Pickup& asked : network->SentOf<CP_FieldItem_Pickup>())
            Field().RemoveFieldObject(asked.uFieldUnique);
        Pass(0.1);
    }
    EXPECT_EQ(Field().liveFieldDic.Contains(10) + Field().liveFieldDic.Contains(11), 1);
}

TEST_F(ControlTest, WhoPicksUpLootQuicklyDoesNotPressTheKeeperBehindIt) {
    constexpr uint32_t Keeper = 9, Loot = 10;
    SettingsArrive();
    row.iNPC_Function = ToInt(enum_NpcFuntion::Potion);
    Hare(Keeper, 101, 101);
    Game().networkProcess->CreateFieldItem(Loot, own->unique, 101, 100, Thing);
    Pass(1);
    const auto& buttons = screen->Interact_Button_ManageMent_->PCEvent._Dic_Interact_Button;
    ASSERT_EQ(buttons.Count(), 2);
    const Vector2 point = MiddleOf(buttons[Loot]->_button->Object());
    Input::Tap(point);
    Pass(0.1);
    Field().RemoveFieldObject(Loot);
    Pass(0.1);
    // Makes sure that the keeper's button now lies under the same point; without that, the taps
    // below would prove nothing.
    ASSERT_TRUE(Pointer::TopUnder(point)->IsChildOf(buttons[Keeper]->Object()));
    // A tap right after the loot has gone is taken as meant for the loot and selects nobody. The
    // same tap a second later selects the keeper.
    for (const double pause : {0.0, 1.0}) {
        Pass(pause);
        Input::Tap(point);
        Pass(0.1);
        EXPECT_EQ(control->GetClickedTarget() != nullptr, pause > 0);
    }
}

TEST_F(ControlTest, ADoublePressOnTheHandDoesNotStopHim) {
    Drops(10, {100, 108});
    // The press 0.2 seconds after the first is taken as part of a double press and changes
    // nothing. After 0.6 seconds it is a press of its own and stops him.
    const std::pair<double, bool> presses[] = {{1, true}, {0.2, true}, {0.6, false}}; // seconds before, whether he goes
    for (const auto& [pause, goes] : presses) {
        Pass(pause);
        screen->ClickItemPickUp();
        EXPECT_EQ(control->PickUpButtonStatus(), goes) << pause;
    }
    Pass(1);
    const Vector2 hand = MiddleOf(*screen->Object().FindBelow("Button_Type2_PickUp"));
    for (const double length : {0.1, 0.5}) { // the finger may stay
        // The second press begins 0.3 seconds after the first one, still soon enough to be a
        // double press. Holding it for 0.5 seconds must not stop him either.
        Input::Press(hand);
        Pass(length);
        Input::Release();
        Pass(0.2);
        EXPECT_TRUE(control->PickUpButtonStatus()) << length;
    }
}

// A foe can be chosen without a touch, by the button of a quest, by a siege, or by what has held the player. The
// character must reach that foe even when it has walked before.
TEST_F(ControlTest, WhoeverHasWalkedBeforeReachesTheFoeThatIsChosenForHim) {
    WalkTo({101, 100});
    Pass(2);
    const Ref<NPC> hare = Hare(8, 106, 100);
    ChooseToFight(hare);
    control->ProcessMouseUp_AfterAct(false);
    Pass(6);
    EXPECT_TRUE(control->IsNetworkLock()) << "it has come near and struck";
}

TEST_F(ControlTest, ABlowHasItsWholeTimeToBeAnswered) {
    const Ref<NPC> hare = Hare(8, 101, 100);
    // The lock lasts longer than 6 and less than 11 seconds. The blows go out at 0 and 6: at 12
    // the time of the first is over, but the second must still be waited for; at 17 its time has
    // ended as well.
    for (int blow = 0; blow < 2; ++blow) {
        own->ResetCount(); // as after a death
        Game().networkMain->Attack(hare);
        Pass(6);
    }
    EXPECT_TRUE(control->IsNetworkLock()) << "only the time of the first one is over";
    Pass(5);
    EXPECT_FALSE(control->IsNetworkLock());
}

TEST_F(ControlTest, APressWhereThereIsNoGroundBreaksOffNoFight) {
    ChooseToFight(Hare(8, 106, 100));
    // The ray starts at a height of 50 and goes up, and nothing was hit, so there is no tile to
    // walk to.
    control->ProcessMouseUp(Ray({0, 50, 0}, Vector3::Up), {});
    Pass(6);
    EXPECT_TRUE(control->IsNetworkLock()) << "it has come near and struck";
}

TEST_F(ControlTest, WithoutATargetTheAttackButtonDoesNothing) {
    Hare(8, 102, 100);
    control->AttackToggle_New(true);
    EXPECT_FALSE(control->GetClickedTarget());
    EXPECT_FALSE(control->AttackButtonStatus());
}

TEST_F(ControlTest, TheNextTargetCanBeChosenFromTheSixthQuestOn) {
    const Ref<NPC> near = Hare(8, 102, 100);
    Hare(9, 106, 100);
    ShowMessages();
    Game().mainQuest = std::make_shared<QuestData_Main>();
    for (const int quest : {5, 6}) {
        Game().mainQuest->iQuestIndex = quest;
        control->SetClickedTarget_New(near);
        // `near` loses the selection and the message appears in both rounds. Only with quest 6
        // does the search choose another, here the hare further away.
        control->FindNextTarget();
        EXPECT_EQ(control->GetClickedTarget() != nullptr, quest == 6);
        EXPECT_NE(control->GetClickedTarget(), Ref<Clickable>(near));
        EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("UI.PlayerControl.ERROR.MSG.7")));
    }
}

// He has drunk a potion, and goes on fighting. What is opened or switched by a key must not happen twice.
TEST_F(ControlTest, AKeyForTheNextTargetWaitsForTheServersAnswer) {
    Hare(8, 102, 100);
    Game().mainQuest = std::make_shared<QuestData_Main>();
    Game().mainQuest->iQuestIndex = 6;
    auto& keys = Game()._PlayData->_Shortcuts.ShortCutKeys;
    keys[ToInt(SHORTCUT_KEY::NEXT_TARGET)] = ToInt(KeyCode::Tab);
    keys[ToInt(SHORTCUT_KEY::MAIL)] = ToInt(KeyCode::L);
    // The round that drops the key comes first, since the other one ends with a target and would
    // spoil the check for none.
    for (const bool comesSoon : {false, true}) {
        InputLock potion(UILock::ItemUse, *screen);
        for (const KeyCode key : {KeyCode::L, KeyCode::Tab}) {
            Input::Key(key);
            App::RunFrames(2);
        }
        EXPECT_FALSE(control->GetClickedTarget());
        // Half a second is too long: a key pressed that far back is forgotten when the lock ends,
        // while one a few frames old is still carried out. The key for mail is dropped in both
        // cases.
        if (!comesSoon) Pass(0.5);
        potion.Release();
        App::RunFrames(2);
        EXPECT_EQ(bool(control->GetClickedTarget()), comesSoon);
        EXPECT_TRUE(network->SentOf<CP_UI_OPEN>().Empty());
    }

    control->ClearAllAction();
    InputLock answer(UILock::ItemUse, *screen); // to what the same key has done
    // As short before the release as in the round that worked. Here the lock waits for the answer
    // to this very key, so the second press is dropped.
    Input::Key(KeyCode::Tab);
    App::RunFrames(2);
    answer.Release();
    App::RunFrames(2);
    EXPECT_FALSE(control->GetClickedTarget());
}

TEST_F(ControlTest, WhyTheChosenPlayerCantBeFoughtIsToldThoughAFoeIsNear) {
    constexpr uint32_t Friend = 9, Prey = 8;
    EnterMap();
    ShowMessages();
    const Ref<PC> member = Stranger(Friend, 101, 100);
    JoinParty(*member);
    // A foe within reach, to whom the attack might turn. The selection must stay with the member
    // all the same.
    Hare(Prey, 102, 100);
    control->SetClickedTarget_New(member);
    control->AttackToggle_New(true);
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("SYSTEM.PKMODE.OFF")));
    own->IsPkOn = true;
    control->ReserchTarget(member); // the second press on its row in the list
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("SYSTEM.CANT.ATTACK.PARTY")));
    EXPECT_EQ(control->GetClickedTarget(), Ref<Clickable>(member));
}

// The press goes straight down onto the middle of a tile, where it hits nobody.
TEST_F(ControlTest, APressBesideTheChosenOneMeansTheGround) {
    control->SetClickedTarget_New(Hare(8, 104, 100));
    const Vector3 place = Game().CelltoWorld({106, 101});
    control->ProcessMouseUp(Ray({place.X, 50, place.Z}, {0, -1, 0}), {});
    EXPECT_FALSE(control->GetClickedTarget());
    EXPECT_EQ(control->GetFinalDest(), Int3(106, 101));
}

// Tiles are stored row by row, so a tile beyond the end of a row could be taken for the first one of the next row.
TEST_F(ControlTest, BeyondTheEdgeOfTheMapThereIsNowhereToGo) {
    constexpr int Side = 10, Last = Side - 1;
    Game().AllTiles = List<const Tile*>::Sized(Side * Side);
    Game().BoundSizeX = Side;
    // Counted row by row, (10, 5) would be 5 * 10 + 10 = 60, the place of (0, 6), and (-1, 5)
    // would be 49, the place of (9, 4). The index alone can't tell them apart, so x needs a check
    // of its own.
    for (const auto& [tile, isThere] : std::vector<std::pair<Int3, bool>>{{{0, 0}, true},
                                                                          {{Last, Last}, true},
                                                                          {{-1, 5}, false},
                                                                          {{Side, 5}, false},
                                                                          {{5, -1}, false},
                                                                          {{5, Side}, false}})
        EXPECT_EQ(Game().IsTileAvailable(tile), isThere) << tile.X << ", " << tile.Y;
}

// Tiles are also looked at to find ways and free places, which is no reason to tell the player anything.
TEST_F(ControlTest, WhoGoesToAClosedCourtIsTold) {
    constexpr int Side = 120;
    const Int3 court(104, 101);
    Game().AllTiles = List<const Tile*>::Sized(Side * Side);
    Game().BoundSizeX = Side;
    Game().AllTiles[court.Y * Side + court.X] = Tile::Named("Safe_TILE");
    own->dicApplyBuff.Add(SiegeRules::FirstBuff, nullptr);
    ShowMessages();
    const std::string closed = GameMain::GetTranslationFile("UI.SIEGE.ERROR.MSG.26");
    // Asking about the tile says no but stays silent; the message comes with the click on it.
    EXPECT_FALSE(Game().IsTileAvailable(court));
    EXPECT_FALSE(IsTold(closed));
    control->ProcessTileClick(court);
    EXPECT_TRUE(IsTold(closed));
}

TEST_F(ControlTest, DevelopersLetTheCharacterWalkByItself) {
    DevMarks::Get().TestMoveUp();
    EXPECT_EQ(control->GetFinalDest(), Int3(100, 101));
    DevMarks::Get().TestMoveDown();
    Pass(0.2);
    EXPECT_EQ(control->GetFinalDest(), Int3(100, 99));
    DevMarks::Get().TestMoveStop();
    // Takes away the goal that was already set. If the walking went on by itself, a new one would
    // appear within the 0.2 seconds.
    control->ClearAllAction();
    Pass(0.2);
    EXPECT_EQ(control->GetFinalDest(), Int3());
}

// Without this, a hunter near the gate would walk to and fro for ever: towards the gate while he doesn't see it, and
// back when he does.
TEST_F(ControlTest, AGateThatWasSeenBarsTheWayUntilItFalls) {
    constexpr int Gate = SiegeRules::InnerGate;
    constexpr uint32_t Unique = 8;
    _TextData_NPCInfo_New gate = row;
    gate.iNPC_Index = Gate;
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Gate, &gate);
    const auto appears = [] { Appears(Unique, {108, 100}, Gate); };
    // Beside the tile on which the gate appears, yet blocked by it, as the gate is wider than one
    // tile.
    const Int3 inGate(108, 101);
    appears();
    ASSERT_FALSE(Game().IsTileAvailable(inGate));
    own->finaltilexy = {60, 100}; // out of sight of the gate
    // 48 tiles lie between him and the gate, so it is taken out of the field. The tile stays shut
    // nevertheless.
    Field().FOVProcess();
    ASSERT_FALSE(Field().liveFieldDic.Contains(Unique));
    EXPECT_FALSE(Game().IsTileAvailable(inGate));
    ShutGates::Fall(SiegeRules::SouthGate); // the fall of another gate
    Field().RefreshOccupiedBlocks();
    EXPECT_FALSE(Game().IsTileAvailable(inGate));
    appears();
    EXPECT_FALSE(Game().IsTileAvailable(inGate));
    Field().FOVProcess();
    ShutGates::Fall(Gate);
    Field().RefreshOccupiedBlocks();
    EXPECT_TRUE(Game().IsTileAvailable(inGate)) << "it fell while nobody saw it";
    appears();
    // After the fall the gate is not remembered again: it appears, is removed, and leaves the way
    // free.
    Field().RemoveFieldObject(Unique);
    Field().RefreshOccupiedBlocks();
    EXPECT_TRUE(Game().IsTileAvailable(inGate));
}

TEST_F(ControlTest, NobodyStrikesFromTheSaddle) {
    ShowMessages();
    ChooseToFight(Hare(8, 102, 100));
    control->ReleaseButton();
    // He mounts after the foe was chosen, so the refusal comes from the saddle and not from a
    // missing target.
    own->SetRide(Character::Rides, 1);
    control->AttackToggle_New(true);
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("PlayerControl.AttackToggle_New.3055.64")));
    EXPECT_FALSE(control->AttackButtonStatus());
    EXPECT_TRUE(own->IsHorse());
}

// The large bar names a boss as long as the player has selected it.
TEST_F(ControlTest, TheNameOfABossIsSeenOnce) {
    row.iNPC_Type = ToInt(NpcType::FieldBoss);
    row.iNPC_HP_BossUI = 1;
    const Ref<NPC> boss = Hare(80, 106, 100);
    const auto isNamed = [&] { return boss->GridLayoutGroup->ActiveSelf(); };
    EXPECT_TRUE(isNamed());
    control->SetClickedTarget_New(boss);
    // Whether the name is seen is worked out anew here, and it must stay hidden while the boss is
    // selected.
    boss->SetNpcQuestUI_New(); // as when a quest changes
    EXPECT_FALSE(isNamed());
    control->ClearAllAction();
    EXPECT_TRUE(isNamed());
}

// Frozen is then the only state that he is in, or none.
static void NoteFrozen(PC& player, bool isFrozen) {
    player.Debuff_Bit = isFrozen ? static_cast<int>(_TextData_SpecialSkill::BitOf(e_StateModifiers::Freeze)) : 0;
}

TEST_F(ControlTest, AHoldPartsThePlayerFromHisFoe) {
    // DebuffProces is told which state has changed, but not whether it began or ended. The bits
    // have to say that, so they are set first.
    const auto setFrozen = [&](bool isFrozen) {
        NoteFrozen(*own, isFrozen);
        own->DebuffProces(e_StateModifiers::Freeze);
    };
    ChooseToFight(Hare(80, 106, 100));
    setFrozen(true);
    EXPECT_FALSE(control->GetClickedTarget());
    WalkTo({100, 106}); // he tries in vain, as he is frozen
    Pass(1);
    const Int3 before = own->curtilexy;
    setFrozen(false);
    // Free again, he goes the way that he asked for in vain, not back to the foe.
    Pass(6);
    EXPECT_FALSE(control->GetClickedTarget());
    EXPECT_GT(own->curtilexy.Y, before.Y);
}

// Otherwise the button stays lit without a foe, and whoever is only pressed next is fought at once.
TEST_F(ControlTest, TheAttackEndsWithItsFoe) {
    constexpr uint32_t Loot = 10;
    const Ref<NPC> hare = Hare(8, 106, 100);
    ChooseToFight(hare);
    Drops(Loot, {100, 104});
    // The order to pick up loot takes the place of the attack, while the warp further down ends it
    // with nothing in its place.
    control->ItemPickUpToggle(true);
    EXPECT_FALSE(control->AttackButtonStatus());
    EXPECT_TRUE(control->PickUpButtonStatus());
    ChooseToFight(hare);
    ASSERT_TRUE(control->AttackButtonStatus());
    Game().WarpResult();
    EXPECT_FALSE(control->AttackButtonStatus());
}

TEST_F(ControlTest, TheLatestOrderCounts) {
    const Int3 far(110, 100);
    Drops(10, {100, 104});
    WalkTo(far);
    control->ItemPickUpToggle(true);
    EXPECT_EQ(control->GetTargetType(), PlayerControl::ItemTarget) << "he doesn't go there first";
    // A new order, given before the answer to the pick-up arrives; that answer must not wipe out
    // the goal.
    WalkTo(far);
    Game().networkProcess->ReceiveFieldItemPickup(SP_FieldItem_Pickup());
    EXPECT_EQ(control->GetFinalDest(), far) << "he has picked it up and may go";
}

TEST_F(ControlTest, WhoFightsWhenThePlayerIsBackGoesOn) {
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("OFFLINE_MODE", "1");
    ChooseToFight(Hare(8, 101, 100));
    // The server's message comes while he already fights, and must not switch the attack off.
    Game().networkProcess->ReceiveAutoInfo(SP_Auto_Info());
    Pass(1);
    EXPECT_TRUE(control->AttackButtonStatus());
}
