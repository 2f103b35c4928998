// The small map of the main screen: the player's place, the marks, the ways out, and how safe the place is.
#include "ui/maps/MapScreenTest.h"

#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Tilemap.h"
#include "map/GroupPicture.h"
#include "protocol/Castles.h"
#include "protocol/FightRanks.h"
#include "protocol/World.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Quests.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/maps/MiniMap.h"
#include "ui/maps/MiniMapMark.h"
#include "ui/maps/MiniMap_DirectNpcWarp.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/OlderMaps.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

// Walks the own character over the small map of the base class, then reads labels, marks and sent
// packets. GoTo notes the tile and tells it, and the minimap reacts within that call, so the tests
// of places read the result without running a frame. Dialogs and countdowns do need frames. Marks
// are collected from the scene, not from a list the minimap keeps. The older minimap hangs on the
// shared game object and exists only where a test makes it, which must happen before the step it
// is to follow.
class MinimapTest : public MapScreenTest {
protected:
    // A column in each of three parts of the map, and a row that crosses all of them.
    enum : int { Lawless = 120, Safe = 150, Disputed = 260, Row = 40 };
    // The numbers of these parts of the map.
    enum : int { LawlessPart = 0, SafePart = 4, DisputedPart = 8 };
    // With 128 columns to a part, the columns 120, 150 and 260 lie in the first, second and third
    // part along the row. The numbers of the parts grow by four from one to the next: 0, 4, 8.
    static constexpr int PartWidth = 128; // columns

    // The marks of people and of ways out.
    List<Ref<Object_On_MiniMap_Base>> Marks() const {
        // Searched anew at each call, so a list taken earlier doesn't follow later changes.
        return screen->MiniMap_->Rect_MiniMap->Object().GetComponentsInChildren<Object_On_MiniMap_Base>();
    }
    // Puts another player into the field without asking for a mark. The mark comes when something
    // about him changes, and by then he must be in the dictionary under his number.
    static Ref<PC> MeetPlayer(int x) {
        const Ref<PC> other = Templates::Make<PC>("Tavrin_PC");
        other->unique = 71;
        other->myType = CharacterType::PC;
        other->finaltilexy = {x, Row, 0};
        Game()._FieldObjectManage->liveFieldDic.Set(other->unique, other);
        return other;
    }
    // The game reaches the older minimap through PlayUIManager_, so both references are set here.
    // Call it before GoTo when the first step already matters.
    Ref<MiniMapContainer> MakeOlderMinimap() {
        Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
        return Game().PlayUIManager_->MiniMapContainer_ =
                   Templates::Make<MiniMapContainer>("MiniMapContainer", manager->UIParent[0]);
    }
};

TEST_F(MinimapTest, TheMinimapKnowsWhereThePlayerIs) {
    GoTo(Safe, Row);
    EXPECT_EQ(Game().MyMapNum, SafePart);
    EXPECT_EQ(minimap->Text_MapType->GetText(), "안전");
    EXPECT_TRUE(minimap->CheckMinimapUseable());
    // Only the difference of two positions is compared, so the test doesn't depend on the size of
    // the picture.
    const Vector2 before = minimap->Image_MiniMap->AnchoredPosition();
    GoTo(Safe + 1, Row);
    const Vector2 moved = minimap->Image_MiniMap->AnchoredPosition() - before;
    EXPECT_LT(moved.X, 0); // the land moves against the player's direction
    EXPECT_LT(moved.Y, 0);
    // The label shows the tile that was told last, column first.
    EXPECT_EQ(screen->Text_DestPos->GetText(), "(151 , 40)");

    // The part with number 0 has no usable minimap, but its kind is still written.
    GoTo(Lawless, Row);
    EXPECT_EQ(Game().MyMapNum, LawlessPart);
    EXPECT_EQ(minimap->Text_MapType->GetText(), "무법");
    EXPECT_FALSE(minimap->CheckMinimapUseable());
    GoTo(Disputed, Row);
    EXPECT_EQ(Game().MyMapNum, DisputedPart);
    EXPECT_EQ(minimap->Text_MapType->GetText(), "분쟁");
    // The ground that the rest of the game asks for must agree with the label.
    EXPECT_EQ(CurrentGround(), enum_PVP::DisputeGround);
}

TEST_F(MinimapTest, TheBackKeyClosesItsListBeforeItAsksToQuit) {
    GoTo(Safe, Row);
    // The argument true also finds a dropdown that isn't active.
    const Ref<Dropdown> villages = minimap->Object().GetComponentInChildren<Dropdown>(true);
    villages->Show();
    ASSERT_TRUE(villages->IsOpen());
    manager->EscapeController();
    EXPECT_FALSE(villages->IsOpen());
    // One press does one thing: the open list uses it up, and the question whether to quit must
    // not come up as well.
    EXPECT_FALSE(IsShown(manager->ExitMessage));
}

TEST_F(MinimapTest, AfterALookAtThePeopleItCanBePressedAgain) {
    CurrentMap()->InnerMapInfo_[SafePart].MiniMapUse = enum_MiniMapUse::NonClickable; // a press says why not
    GoTo(Safe, Row);
    // The first press replaces the buttons with the list of people, and the second brings them
    // back. This must also work where the map itself can't be pressed.
    minimap->ClickNpcList();
    EXPECT_FALSE(IsShown(minimap->MiniMap_ButtonCon));
    minimap->ClickNpcList();
    EXPECT_TRUE(IsShown(minimap->MiniMap_ButtonCon));
}

TEST_F(MinimapTest, TheKeyToTheVillageEndsAutomaticQuestsAsItsButtonDoes) {
    GoTo(Safe, Row);
    // The choices are the places with a PlaceOnBar, in its order: Town has 1 and Far has 2.
    // Counted from 0, the value 1 is Far.
    minimap->Object().GetComponentInChildren<Dropdown>(true)->SetValue(1); // the distant village
    // The way to Far costs 500, so the money suffices.
    Game().money = 1000;
    Game().bautoQuest = true;
    minimap->ClickWarpVillage();
    const auto question = Shown<UICon_ConfirmWin_Cost>(enum_UICon::UICon_Confirm_Cost);
    // The press goes through the screen, not straight to the handler, so the button must really be
    // within reach.
    ASSERT_TRUE(Tap(&question->Button_Confirm->Object()));
    EXPECT_FALSE(Game().bautoQuest) << "the quest would lead him away again";
    EXPECT_EQ(Sent<CP_Warp>().iWarpIndex, Far);
}

TEST_F(MinimapTest, AYesLeadsToWhomTheQuestionHasNamed) {
    GoTo(Safe, Row);
    Game().money = 1000;
    // The template row itself is used, so the same row can be given another place while the
    // question is open.
    MiniMap_DirectNpcWarp& row = *minimap->Template_NpcWarp;
    row.Show(*TextDataHolder::GetTextData_WarpInfo().Find(Shop));
    row.OnClick();
    // The question must be up before the row changes, or the test would prove nothing.
    App::RunFrames(Arrived);
    row.Show(*TextDataHolder::GetTextData_WarpInfo().Find(Woods)); // as when the list is filled anew meanwhile
    Agree(enum_UICon::UICon_Confirm_Cost);
    // The row shows Woods by now. If the place were read from the row at the moment of the yes,
    // Woods would be sent.
    EXPECT_EQ(Sent<CP_Warp>().iWarpIndex, Shop);
}

TEST_F(MinimapTest, MarksSayWhyACharacterMatters) {
    GoTo(Safe, Row);
    constexpr uint32_t Unique = 70;
    constexpr int Keeper = 5;
    const Ref<NPC> npc = SceneObject::Create("NPC")->AddComponent<NPC>();
    npc->unique = Unique;
    npc->myType = CharacterType::NPC;
    npc->npcInfo = std::make_shared<NPCInfo>();
    // This number joins the NPC to the table row below, from which his function and kind are read.
    npc->npcInfo->Index = Keeper;
    npc->finaltilexy = {Safe, Row, 0};
    _TextData_NPCInfo_New row;
    row.iNPC_Index = Keeper;
    row.strNPC_Icon = "Shop";
    // The table gets the address of this local row, so the loop below changes what the game reads
    // without setting it again.
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Keeper, &row);
    MiniMap& marks = *screen->MiniMap_;
    EXPECT_FALSE(MiniMap::CheckNeedCharcter(npc).has_value()) << "the NPC isn't in the field";
    Game()._FieldObjectManage->liveFieldDic.Set(Unique, npc);

    // Talk alone earns no mark, while a useful function or a shared monster does. The last case
    // has two reasons at once, and the boss's size 5 wins over the 3 of the potion seller.
    const struct {
        enum_NpcFuntion Function;
        NpcType Kind;
        float Size; // the size of the mark; 0 when there is none
    } cases[] = {{enum_NpcFuntion::None, NpcType::Monster, 0},
                 {enum_NpcFuntion::Talk, NpcType::Monster, 0},
                 {enum_NpcFuntion::Potion, NpcType::Monster, 3},
                 {enum_NpcFuntion::None, NpcType::SharedMonster, 1},
                 {enum_NpcFuntion::Potion, NpcType::SharedBoss, 5}};
    for (const auto& one : cases) {
        row.iNPC_Function = ToInt(one.Function);
        row.iNPC_Type = ToInt(one.Kind);
        // The same NPC is refreshed for each case, so a mark left from the case before would show
        // up as a wrong size.
        marks.RefleshCharacter(npc);
        const auto shown = Marks();
        // Stops here on a mismatch, because First below needs a mark.
        ASSERT_EQ(!shown.Empty(), one.Size > 0) << row.iNPC_Function << " " << row.iNPC_Type;
        if (!shown.Empty()) {
            // A mark is 10 units wide for each step of size: the potion seller's 3 gives 30, the
            // boss's 5 gives 50.
            EXPECT_EQ(shown.First()->Object().Rectangle()->MeasuredSize().X, 10 * one.Size);
        }
    }
    // A mark is placed by its anchor, as a share of the map's picture, so its anchored position
    // would not tell where it is.
    const auto place = [&] { return Marks().First()->Object().Rectangle()->AnchorMin(); };
    const Vector2 before = place();
    // No refresh is called here: the change of position alone must carry the mark along.
    npc->SetServerPosition({Safe + 1, Row, 0});
    EXPECT_GT(place().X, before.X); // the mark moves with the NPC
    marks.RemoveCharacter(npc);
    EXPECT_TRUE(Marks().Empty());
}

TEST_F(MinimapTest, AKillerWhoJoinsTheOwnClanIsNoDangerAnyMore) {
    constexpr uint32_t Clan = 5;
    GoTo(Safe, Row);
    const Ref<PC> killer = MeetPlayer(Safe);
    killer->SetTendecy(FightGrade::Murderer);
    EXPECT_FALSE(Marks().Empty());
    me->munpaInfo = std::make_shared<MunpaInfo>();
    // The own clan has to be known before the other's clan arrives, since the two are compared
    // then.
    me->munpaInfo->MunpaUnique = Clan;
    Munpa_Info joined;
    joined.munpaUnique = Clan;
    Game()._FieldObjectManage->MunpaAppear(killer->unique, joined);
    // He is still a murderer. Belonging to the same clan outweighs his grade, and the mark goes
    // without a refresh.
    EXPECT_TRUE(Marks().Empty());
}

TEST_F(MinimapTest, TheMinimapShowsAsManyTilesAsThePlayerChooses) {
    TextData_Define& define = TextDataHolder::GetTextData_Define();
    define.List_MiniMap_ShowAreaValue = {10, 20, 40};
    // What is stored is the place in the list of ranges, not the number of tiles: 1 stands for 20.
    Preferences().SetInt(MiniMap::ChosenRange, 1);
    MiniMap& marks = *screen->MiniMap_;
    // How many tiles the map shows from left to right. They are drawn as diamonds, standing on a corner. So a tile is
    // twice as wide as the step between two neighbours.
    const auto tiles = [this] {
        const GroupPicture picture; // the whole square, as this map has it
        // Asked for a picture of size 1 by 1, PlaceOf gives shares of the width, so this is the
        // share that one tile takes.
        const float tile = 2 * (picture.PlaceOf(1, 0, {1, 1}).X - picture.PlaceOf(0, 0, {1, 1}).X);
        // For example, if a tile took a hundredth of a picture 1000 wide, it would be 10 wide, and
        // a window 200 wide would show 20 tiles.
        return minimap->miniMapCon->MeasuredSize().X / (tile * minimap->Image_MiniMap->MeasuredSize().X);
    };
    GoTo(Safe, Row);
    const float usual = tiles();
    marks.ClickUpScale();
    EXPECT_EQ(tiles(), usual); // the define table hasn't switched it on
    define.m_dicTextData_Define.Set("UseMiniMap_Scale", "1");
    // The first step applies the stored choice. From there the place in the list goes 1, 0, 0, 1,
    // 2, 2: a press at either end stays there and doesn't go round.
    const struct {
        void (MiniMap::*Press)();
        float Tiles;
    } steps[] = {{&MiniMap::UpdateScale, 20},    {&MiniMap::ClickUpScale, 10},   {&MiniMap::ClickUpScale, 10},
                 {&MiniMap::ClickDownScale, 20}, {&MiniMap::ClickDownScale, 40}, {&MiniMap::ClickDownScale, 40}};
    for (const auto& step : steps) {
        (marks.*step.Press)();
        EXPECT_NEAR(tiles(), step.Tiles, 0.01f);
    }
    // The choice is stored as it is made, again as a place in the list: 2 stands for 40 tiles.
    EXPECT_EQ(Preferences().GetInt(MiniMap::ChosenRange), 2);
}

TEST_F(MinimapTest, TheMinimapMarksTheWaysOutOfTheSurroundings) {
    Game().Dic_WarpList.Set(Here, {{150, 60, 0}, {400, 20, 0}}); // the second way out lies on another picture
    GoTo(Safe, Row);
    // Nobody in the field has a mark here, so the count is that of the ways out.
    EXPECT_EQ(Marks().Count(), 1);
    GoTo(Lawless, Row);
    // Entering another part builds the marks again. If the old ones stayed, there would be two.
    EXPECT_EQ(Marks().Count(), 1); // each way out still has a single mark
}

TEST_F(MinimapTest, TheWayOutStaysOnItsMap) {
    UICon_Minimap& map = *screen->_UICon_Minimap;
    const struct {
        const char* Type;
        int X; // each case is in another part of the map than the one before it
        bool Dungeon, Alliance;
    } cases[] = {{"AllianceMap", Disputed, false, true},
                 {"Normal", Safe, false, false},
                 {"PartyDungeon", Disputed, true, false}};
    for (const auto& one : cases) {
        // The type is replaced before the step, because the button that leads out is chosen on
        // entering a part.
        Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", one.Type));
        GoTo(one.X, Row);
        // The ordinary map in the middle shows that the button of the map before it is switched
        // off again.
        EXPECT_EQ(map.DungeonUICon->ActiveSelf(), one.Dungeon) << one.Type;
        EXPECT_EQ(map.SpcialMapOutUICon->ActiveSelf(), one.Alliance) << one.Type;
    }
}

TEST_F(MinimapTest, ACastleAtWarIsSafeOnlyInItsCourt) {
    Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", "CastleMap"));
    const Ref<MiniMapContainer> older = MakeOlderMinimap();
    GoTo(Safe, Row);
    EXPECT_EQ(older->Text_MapType->GetText(), "안전");
    // The reference stays bound to the entry in the game's dictionary, so assigning to it below
    // changes the state the minimap reads.
    CastleSiege& ofPoints = Game().castleSieges.Ensure(enum_CastleType::StrongPoint);
    ofPoints.CastleState = enum_CastleState::War;
    // The character hasn't moved, so the minimap has to be told to look at the danger again.
    minimap->ShowDanger();
    EXPECT_EQ(minimap->Text_MapType->GetText(), "분쟁") << "of a strong point, too";
    ofPoints = {};
    minimap->ShowDanger();
    EXPECT_EQ(minimap->Text_MapType->GetText(), "안전");
    // The second source of war. The entry of the strong point is empty again, so this state alone
    // must make the castle disputed.
    Game().Base_SiegeState = Siege_State::Ing;
    minimap->ShowDanger();
    EXPECT_EQ(minimap->Text_MapType->GetText(), "분쟁");
    EXPECT_EQ(older->Text_MapType->GetText(), "분쟁") << "so does the older map";
    // The list holds a single tile and the character is put on tile (0, 0), so he stands on the
    // one named as safe. The war goes on, but not here.
    Game().AllTiles = {Tile::Named("Safe_TILE")};
    me->finaltilexy = {};
    minimap->ShowDanger();
    EXPECT_EQ(minimap->Text_MapType->GetText(), "안전");
}

TEST_F(MinimapTest, TheOlderMinimapFollowsTheNewerOne) {
    const Ref<MiniMapContainer> older = MakeOlderMinimap();
    // A hidden older map is pushed to the right and not switched off, so its position tells
    // whether it is open.
    const auto isAside = [&] { return older->InnerContainer->AnchoredPosition().X > 0; };
    // Columns 127 and 128 are neighbours on either side of the border between the first two parts.
    GoTo(PartWidth - 1, Row);
    EXPECT_TRUE(isAside()) << "this place has no map";
    GoTo(PartWidth, Row);
    EXPECT_FALSE(isAside());
    older->ClickHide();
    // Column 256 is the first of the third part. Entering a new part undoes the player's own
    // hiding of the map.
    GoTo(2 * PartWidth, Row);
    EXPECT_FALSE(isAside()) << "it opens again";
    // Member number 1 has the mark at place 0. The older map shows one part at a time, so the
    // member needs the number of that part.
    Join(2, 1, Disputed, 44)->MapNum = DisputedPart;
    FieldNews::PartyMoved.Fire();
    EXPECT_EQ(older->Image_PartyMemberPoint[0]->AnchoredPosition(), OlderMaps::PlaceOf(Disputed, 44));
    const auto name = older->Image_PartyMemberPoint[0]->Object().GetComponentInChildren<Text>(true);
    EXPECT_TRUE(IsShown(name));
    // One column further is near enough to count as standing together.
    Join(3, 2, Disputed + 1, 44)->MapNum = DisputedPart;
    FieldNews::PartyMoved.Fire();
    EXPECT_FALSE(IsShown(name)) << "names of people who stand together would cover each other";

    Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", "SpecialDungeon"));
    // Two seconds are left, and the 40 frames of 0.1 seconds below make four, so the time surely
    // runs out.
    Game().dungeonEndTimeStamp = Game().GetTImestampNowRealTime() + 2;
    older->MapTypeCheck();
    EXPECT_TRUE(older->DungeonUICon->ActiveSelf());
    App::RunFrames(40, 0.1);
    EXPECT_EQ(older->Text_RemainT->GetText(), GameMain::GetTranslationFile("UI.SPECIAL_DUNGEON.TIME_OUT"));
    EXPECT_TRUE(Sent().Empty()) << "the newer one leaves";

    Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", "CastleMap"));
    older->MapTypeCheck();
    EXPECT_TRUE(older->DungeonUICon->ActiveSelf()) << "nothing else leads out of a fight for a strong point";
    // The label of the dungeon before must be hidden, not only left without a new text.
    EXPECT_FALSE(older->Text_RemainT->Object().ActiveInHierarchy()) << "there is no time limit";
}
