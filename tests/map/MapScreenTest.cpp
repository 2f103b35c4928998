// The minimap and the world map, with a region of two inner maps, and what the main screen shows of parties and sieges.
#include "ui/WindowFixture.h"

#include "engine/Files.h"
#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/world/Tilemap.h"
#include "game/player/PlayData.h"
#include "game/records/Castles.h"
#include "game/records/Quests.h"
#include "game/records/Social.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/Quests.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ListItem_PartyList.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/screen/NextSiege.h"
#include "ui/maps/MapGround.h"
#include "ui/maps/MiniMap.h"
#include "ui/maps/MiniMapMark.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/maps/worldmap/LocalMapShortcutIcon.h"
#include "ui/maps/worldmap/PointPool.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/maps/worldmap/WarpList.h"
#include "ui/maps/worldmap/WarpListItem.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

namespace {
// Builds map 101 from a description with sixteen possible inner maps of 128 tiles a side, of which
// four are described. Going 128 tiles along x adds 4 to the inner map's number, so tile (150, 40)
// lies in number 4, (260, 40) in 8 and (400, 20) in 12. The first three share group 0 and so one
// picture, while 12 belongs to group 1. The text in margin must be a whole JSON object, since it
// goes in unquoted as the entry of group 0; tests also pass a MapShape this way. Doubled braces
// come out of fmt as single ones.
std::shared_ptr<MapInfo> ReadMap(const std::string& margin, const std::string& type = "Field") {
    const std::string text = fmt::format(R"({{
        "Index": 101, "MainGroupNum": 0, "MapSize": "Small_128", "MapType": "{}", "Others": {{"i_Group": -1}},
        "InnerMapInfo": {{
            "0": {{"i_Group": 0, "PVP": "DangerGround", "MiniMapUse": "Close"}},
            "4": {{"i_Group": 0, "PVP": "SafeGround"}},
            "8": {{"i_Group": 0, "PVP": "DisputeGround"}},
            "12": {{"i_Group": 1}}
        }},
        "MarginInfo": [{}, {{}}],
        "Dic_Group_MiniMapImage": {{"0": {{"CanZoomInOut": true}}, "1": {{}}}}
    }})",
                                         type, margin);
    return MapInfo::FromPack({"MapInfo_0101", "mapinfo", text});
}

// Sets up a player with unique 1 on tile (150, 40) of map 101, a table of six places to warp to,
// and the main screen with its minimap. The tests mostly move the player through MiniMapUpdate,
// open the world map on top, and then look at marks, texts and the messages in Sent().
class MapScreenTest : public WindowFixture {
protected:
    // The base class goes first, as manager and me are used below. The map, the player's tile and
    // the table of places are in place before the screen is made, so it finds them when it starts.
    void SetUp() override {
        WindowFixture::SetUp();
        GameMain& game = Game();
        game.mainQuest = std::make_shared<QuestData_Main>();
        // Members of a party and hunted killers with this same unique are the player himself, and
        // get no mark among the others.
        game._PlayData->CharUnique = 1;
        game.mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
        game.mapManage->mapInfoDic.Set(101, ReadMap("{}"));
        game.MyMapIndex = 101;
        me->finaltilexy = {150, 40, 0};
        // Town and Shop belong to one area of map 101, Woods and Wolves to a second one. Nowhere
        // has 0 in place of an area, and Far lies on map 202, so neither turns up in the list that
        // the world map shows for 101.
        TextDataHolder::GetTextData_WarpInfo().ReadTextData("1\t0\t1\t-\tTown\t0\t0\t1\t101\t1\t150\t40\t0\t1\n"
                                                            "2\t1\t1\t-\tShop\t0\t0\t0\t101\t1\t140\t50\t0\t0\n"
                                                            "3\t0\t1\t-\tWoods\t0\t500\t1\t101\t2\t60\t60\t3\t0\n"
                                                            "4\t2\t1\t-\tWolves\t0\t0\t0\t101\t2\t50\t60\t4\t0\n"
                                                            "5\t2\t1\t-\tNowhere\t0\t0\t0\t101\t0\t50\t60\t4\t0\n"
                                                            "6\t0\t1\t-\tFar\t0\t500\t0\t202\t1\t60\t60\t3\t2\n");
        // The names are taken from the icons so that they are plain words, which the search for
        // "Wol" can find.
        for (auto& [id, warp] : TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo)
            warp->strWarp_Name = warp->strWarp_Icon;
        manager->BaseScreenUI_ = screen = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        minimap = screen->_UICon_Minimap;
        // One frame without any time passing lets the new screen start. What it sends while doing
        // so is then thrown away, so that tests see only their own messages.
        App::RunFrame(0);
        Sent().Clear();
    }
    // Puts a member in the party under unique, replacing one who is there already. The number
    // picks the mark that he gets on the maps, counted from 1. The dictionary shares the returned
    // object, so a test can still change his map after the call.
    std::shared_ptr<PartyMember> Join(uint32_t unique, int number, int x, int y) {
        auto member = std::make_shared<PartyMember>();
        member->MemberNum = number;
        // The name holds a tag on purpose: the maps must show it as written and not take it for
        // bold text.
        member->name = "<b>동무";
        member->MapID = 101;
        member->PosX = x;
        member->PosY = y;
        Game().dicPartyMember.Set(unique, member);
        return member;
    }
    // Runs one second in 20 frames, which gives the window time to open. The result can be empty,
    // so tests check it before they go on.
    Ref<UICon_WorldMap> OpenWorldMap() {
        manager->UIOpen(enum_UICon::UICon_WorldMap);
        App::RunFrames(20, 0.05);
        return manager->Find<UICon_WorldMap>(enum_UICon::UICon_WorldMap);
    }

    Ref<BaseScreenUI> screen;
    Ref<UICon_Minimap> minimap;
};
} // namespace

// On a picture of 2048 by 1024 without margins, a tile lies at 1024 + 2 * (x - y) from the left
// and x + y from the bottom: (100, 50) gives 1124 and 150. Margins shrink this and cuts stretch
// it. With 24 at the sides, 2000 pixels remain for 1024 steps, so X is 24 + 1000 + 50 * 2000 /
// 1024 = 1121.65625. With two of eight columns cut on either side, X is (1124 - 512) * 2 = 1224.
// With one row cut at the top and one at the bottom, Y is (150 - 128) * 8 / 6 = 29.33.
TEST(GroupPictureTest, TilesLieOnPicturesWithTheirSidesCutOff) {
    const struct {
        const char* Margin;
        int X, Y;
        Vector2 Size, Place;
    } cases[] = {
        {"{}", 0, 0, {2048, 1024}, {1024, 0}},
        {"{}", 512, 0, {2048, 1024}, {2048, 512}},
        {"{}", 0, 512, {2048, 1024}, {0, 512}},
        {"{}", 100, 50, {2048, 1024}, {1124, 150}},
        {"{}", 100, 50, {1024, 512}, {562, 75}},
        {R"({"MarginSide": 24, "MarginTop": 12})", 100, 50, {2048, 1024}, {1121.65625f, 158.484375f}},
        {R"({"LeftCut": 2, "RightCut": 2})", 100, 50, {2048, 1024}, {1224, 150}},
        {R"({"LeftCut": 4, "RightCut": 3})", 100, 50, {2048, 1024}, {1124, 150}}, // too much to be true
        {R"({"TopCut": 1, "BottomCut": 1})", 100, 50, {2048, 1024}, {1124, 29.333328f}},
    };
    for (const auto& one : cases) {
        const Vector2 place = GroupPicture(*ReadMap(one.Margin), 0).PlaceOf(one.X, one.Y, one.Size);
        EXPECT_NEAR(place.X, one.Place.X, 0.001f) << one.Margin;
        EXPECT_NEAR(place.Y, one.Place.Y, 0.001f) << one.Margin;
        // The way back must undo margins and cuts too, because a tap on the map is turned into a
        // tile.
        EXPECT_EQ(GroupPicture(*ReadMap(one.Margin), 0).TileAt(place, one.Size), Int3(one.X, one.Y)) << one.Margin;
    }
}

// MiniMapUpdate finds the inner map from the tile and sets MyMapNum, and the kind of ground and
// whether the minimap can be used follow from that inner map. Tile 150 lies in number 4, which is
// safe; 120 lies in number 0, which is lawless and has its minimap closed; 260 lies in number 8,
// which is disputed.
TEST_F(MapScreenTest, TheMinimapKnowsWhereThePlayerIs) {
    minimap->MiniMapUpdate(150, 40, false);
    EXPECT_EQ(Game().MyMapNum, 4);
    EXPECT_EQ(minimap->Text_MapType->GetText(), "안전");
    EXPECT_TRUE(minimap->CheckMinimapUseable());
    const Vector2 before = minimap->Image_MiniMap->AnchoredPosition();
    minimap->MiniMapUpdate(151, 40, false);
    // One step along x leads right and up on the picture. The player's mark stays where it is, so
    // the picture itself has to slide left and down.
    const Vector2 moved = minimap->Image_MiniMap->AnchoredPosition() - before;
    EXPECT_LT(moved.X, 0); // the land goes the other way
    EXPECT_LT(moved.Y, 0);
    EXPECT_EQ(screen->Text_DestPos->GetText(), "(151 , 40)");

    minimap->MiniMapUpdate(120, 40, false);
    EXPECT_EQ(Game().MyMapNum, 0);
    EXPECT_EQ(minimap->Text_MapType->GetText(), "무법");
    EXPECT_FALSE(minimap->CheckMinimapUseable());
    minimap->MiniMapUpdate(260, 40, false);
    EXPECT_EQ(Game().MyMapNum, 8);
    EXPECT_EQ(minimap->Text_MapType->GetText(), "분쟁");
    EXPECT_EQ(CurrentGround(), enum_PVP::DisputeGround);
}

// A member is marked when he is on the same map and in the same group of inner maps, even if his
// inner map is another one. The player's own entry is left out.
TEST_F(MapScreenTest, BothMapsShowThePartyThatIsNear) {
    minimap->MiniMapUpdate(150, 40, false);
    Join(1, 1, 150, 40);
    Join(2, 2, 20, 20);              // another inner map of the same group
    Join(3, 3, 400, 20);             // another group
    Join(4, 4, 30, 20)->MapID = 202; // another map
    Join(5, 9, 30, 20);              // has no mark
    minimap->ResetPartyMemberPos();
    // Gives one digit for each mark in order, 1 when it is shown. "0100" means that only the
    // member with number 2 has a mark.
    auto shown = [](const auto& marks) {
        std::string text;
        for (const auto& mark : marks) text += IsShown(mark) ? '1' : '0';
        return text;
    };
    EXPECT_EQ(shown(minimap->Image_PartyMemberPoint), "0100");
    // A space without width after the opening bracket breaks the tag, so the text shows the name
    // as it was written.
    EXPECT_EQ(minimap->Image_PartyMemberPoint[1]->GetComponentInChildren<Text>(true)->GetText(), "<\u200B"
                                                                                                 "b>동무");
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    ASSERT_TRUE(map);
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0100");
    map->ClickWorldMap();
    // News that a member has moved must not bring his mark back while the world is shown in place
    // of the local map.
    map->PartyMemberMove(2);
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0000");

    map->ClickMyPoint();
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0100");
    constexpr int Left = 5;
    // Leaving the party has to clear the marks on both maps at once, also on the one that is open.
    screen->PartyTabUIContainer_->PartyResult(0, Left, 0, "", 0, 0);
    EXPECT_EQ(shown(minimap->Image_PartyMemberPoint), "0000");
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0000");
}

TEST_F(MapScreenTest, QuestsAreNumberedWhereTheyLead) {
    _TextData_QuestInfo_New hunt, far;
    hunt.strQuest_Name = "사냥";
    hunt.List_QuestTarget.Add({.iQuest_Goal_Type = ToInt(GoalType::Kill), .iQuest_Goal_Var = 5});
    far.List_QuestTarget = hunt.List_QuestTarget;
    hunt.iQuest_GoalLocationMapIDX = 101;
    hunt.iQuest_GoalLocation1 = {140, 50};
    // A goal at (0, 0) counts as not given. It is skipped without using up a number, so the third
    // goal gets mark 2.
    hunt.iQuest_GoalLocation2 = {0, 0};
    hunt.iQuest_GoalLocation3 = {145, 45};
    // This quest leads to another map, so it gets neither marks nor a line among the names.
    far.iQuest_GoalLocationMapIDX = 201;
    far.iQuest_GoalLocation1 = {10, 10};
    auto& quests = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
    quests.Set(7, &hunt);
    quests.Set(8, &far);
    // Joins the numbers of the shown marks. The pool keeps hidden marks for later use, so those
    // have to be passed over.
    const auto marks = [](const UICon_WorldMap& map) {
        std::string shown;
        for (const Ref<PointObject>& each : map.QuestPoints->list_PointPool)
            if (IsShown(each)) shown += each->Text_This->GetText();
        return shown;
    };
    Game().mainQuest->QuestStart(7, true, 0, 0, 0, 0, 0);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    ASSERT_TRUE(map);
    EXPECT_EQ(marks(*map), "12");
    EXPECT_EQ(map->Text_QuestPoints->PlainText(), "1  사냥\n2  사냥");
    map->Close();
    Game().mainQuest->QuestStart(8, true, 0, 0, 0, 0, 0);
    // Opening the window again reuses the same object, which is why map is still good to look at
    // here. It must also have dropped the marks of the quest before.
    OpenWorldMap();
    EXPECT_EQ(marks(*map), "");
    EXPECT_FALSE(IsShown(map->QuestNames));
    // The table holds plain pointers to hunt and far, which end with this test, so they have to
    // leave it first.
    quests.Clear();
}

// Whether a character gets a mark, and how large, depends on the function and type in its table
// row. Going through the cases on one character also shows that a mark is taken away, made again
// and resized when the row changes.
TEST_F(MapScreenTest, MarksSayWhyACharacterMatters) {
    minimap->MiniMapUpdate(150, 40, false);
    const Ref<NPC> npc = SceneObject::Create("NPC")->AddComponent<NPC>();
    npc->unique = 70;
    npc->myType = CharacterType::NPC;
    npc->npcInfo = std::make_shared<NPCInfo>();
    npc->npcInfo->Index = 5;
    npc->finaltilexy = {150, 40, 0};
    _TextData_NPCInfo_New row;
    row.iNPC_Index = 5;
    row.strNPC_Icon = "Shop";
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(5, &row);
    MiniMap& marks = *screen->MiniMap_;
    // A character counts only once it is in liveFieldDic under its unique; until then the answer
    // is 0, whatever its row says.
    EXPECT_EQ(MiniMap::CheckNeedCharcter(npc), 0u); // not in the field
    Game()._FieldObjectManage->liveFieldDic.Set(70, npc);

    const struct {
        int Function, Type;
        float Size; // 0 without a mark
    } cases[] = {{0, 1, 0}, {101, 1, 0}, {2, 1, 3}, {0, 6, 1}, {2, 7, 5}};
    for (const auto& one : cases) {
        // The table points at this very row, so changing it here is enough for the next refresh to
        // see the new values.
        row.iNPC_Function = one.Function;
        row.iNPC_Type = one.Type;
        marks.RefleshCharacter(npc);
        const Ref<Object_On_MiniMap_Base> mark =
            marks.Rect_MiniMap->Object().GetComponentInChildren<Object_On_MiniMap_Base>();
        ASSERT_EQ(bool(mark), one.Size > 0) << one.Function << " " << one.Type;
        if (!mark) continue;
        // A mark of size 1 is 10 wide, so the cases expect widths of 30, 10 and 50.
        EXPECT_EQ(mark->Object().Rectangle()->MeasuredSize().X, 10 * one.Size);
    }
    marks.RemoveCharacter(npc);
    EXPECT_FALSE(marks.Rect_MiniMap->Object().GetComponentInChildren<Object_On_MiniMap_Base>());
}

// The saved setting is an index into the list of ranges and not a number of tiles: with {10, 20,
// 40}, index 1 shows 20 tiles. Up goes to fewer tiles and so to a larger picture, down to more,
// and both stop at the ends of the list.
TEST_F(MapScreenTest, TheMinimapShowsAsManyTilesAsThePlayerChooses) {
    TextData_Define& define = TextDataHolder::GetTextData_Define();
    const List<int> ranges = std::exchange(define.List_MiniMap_ShowAreaValue, {10, 20, 40});
    Preferences().SetInt("MiniMapShowRange", 1);
    MiniMap& marks = *screen->MiniMap_;
    // A step moves by a 1024th of the picture's width and a tile is two steps wide. Dividing the
    // width of the window by that gives the tiles that fit in.
    auto tiles = [this] { // two neighbours along a row are half a tile apart from left to right
        const float width = minimap->Image_MiniMap->MeasuredSize().X;
        return minimap->miniMapCon->MeasuredSize().X / (2 * width / 1024);
    };
    minimap->MiniMapUpdate(150, 40, false);
    const float kept = tiles();
    marks.ClickUpScale();
    EXPECT_EQ(tiles(), kept); // the designers haven't switched it on
    define.m_dicTextData_Define.Set("UseMiniMap_Scale", "1");
    const struct {
        void (MiniMap::*Press)();
        float Tiles;
    } steps[] = {{&MiniMap::UpdateScale, 20},    {&MiniMap::ClickUpScale, 10},   {&MiniMap::ClickUpScale, 10},
                 {&MiniMap::ClickDownScale, 20}, {&MiniMap::ClickDownScale, 40}, {&MiniMap::ClickDownScale, 40}};
    for (const auto& step : steps) {
        (marks.*step.Press)();
        EXPECT_NEAR(tiles(), step.Tiles, 0.01f);
    }
    // Pressing down at the last range must leave the index at 2, or the next start would read past
    // the list.
    EXPECT_EQ(Preferences().GetInt("MiniMapShowRange"), 2);
    // The table is shared, so the ranges and the switch are put back for whoever uses it next.
    define.List_MiniMap_ShowAreaValue = ranges;
    define.m_dicTextData_Define.Remove("UseMiniMap_Scale");
}

TEST_F(MapScreenTest, TheMinimapMarksTheWaysOutOfTheSurroundings) {
    Game().Dic_WarpList.Set(101, {{150, 60, 0}, {400, 20, 0}}); // the second lies on another picture
    auto exits = [this] {
        return screen->MiniMap_->Rect_MiniMap->Object().GetComponentsInChildren<Object_On_MiniMap_Base>().Count();
    };
    minimap->MiniMapUpdate(150, 40, false);
    EXPECT_EQ(exits(), 1);
    // Tile 120 is in another inner map but on the same picture. The update there must not add a
    // second mark for an exit that has one already.
    minimap->MiniMapUpdate(120, 40, false);
    EXPECT_EQ(exits(), 1); // still one of each
}

// Choosing an area or a place sets where the warp button leads, and ClickWarp sends the index of
// that place. The list, the icons on the map and the search all work on the same items, so each
// step here starts from what the one before has left.
TEST_F(MapScreenTest, PlacesOnTheWorldMapAreFoundPaidForAndWarpedTo) {
    minimap->MiniMapUpdate(150, 40, false);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    ASSERT_TRUE(map);
    ASSERT_EQ(map->WarpListItem_.Count(), 2);
    const Ref<WarpList> town = map->WarpListItem_[0], woods = map->WarpListItem_[1];
    ASSERT_EQ(woods->list_WarpListItem.Count(), 1); // the place without an area isn't listed
    // Nothing is chosen yet, so there is nowhere to go.
    EXPECT_FALSE(map->Button_Warp->TakesTouches);

    woods->warpListItem->ClickListItem();
    EXPECT_TRUE(IsShown(woods->list_WarpListItem[0]));
    EXPECT_TRUE(map->Button_Warp->TakesTouches);
    EXPECT_EQ(map->Text_CostCoin->GetText(), "0"); // it is on this very map
    woods->list_WarpListItem[0]->ClickListItem();
    Sent().Clear(); // it has asked who is hunted there
    map->ClickWarp();
    EXPECT_EQ(Sent<CP_Warp>().iWarpIndex, 4);
    // Who is chosen has an icon, which stays when it is pressed.
    Ref<LocalMapShortcutIcon> wolves;
    for (const auto& icon : map->Object().GetComponentsInChildren<LocalMapShortcutIcon>())
        if (icon->WarpInfoID == 4) wolves = icon;
    ASSERT_TRUE(wolves);
    wolves->ClickShortcut();
    EXPECT_TRUE(IsShown(wolves));
    // A second press on an area that is open folds it again, while a press on its icon on the map
    // opens it.
    woods->warpListItem->ClickListItem();
    EXPECT_FALSE(woods->IsOn());
    woods->warpListItem->LocalMapShortcutIcon->GetComponent<LocalMapShortcutIcon>()->ClickShortcut();
    EXPECT_TRUE(woods->IsOn());

    // The button never leads elsewhere than it says.
    const Ref<RectTransform> place = std::exchange(town->warpListItem->LocalMapShortcutIcon, nullptr);
    town->warpListItem->ClickListItem();
    EXPECT_FALSE(map->Button_Warp->TakesTouches);
    town->warpListItem->LocalMapShortcutIcon = place;

    // Only Wolves matches. Its area stays because it holds a match, and is unfolded so that the
    // match can be seen, while Town has none and goes. An empty search brings back all areas and
    // folds them.
    map->inputField_FindName->SetText("Wol");
    map->Search();
    EXPECT_FALSE(IsShown(town->warpListItem));
    EXPECT_TRUE(IsShown(woods->warpListItem));
    EXPECT_TRUE(IsShown(woods->list_WarpListItem[0]));
    map->inputField_FindName->SetText("");
    map->Search();
    EXPECT_TRUE(IsShown(town->warpListItem));
    EXPECT_FALSE(IsShown(woods->list_WarpListItem[0]));
    map->inputField_FindName->SetText("Wol");
    map->Search();
    map->ClickWorldMap();
    // Coming back to the local map builds the list anew. The old search has to go with it, or the
    // empty field and the shortened list would not agree.
    map->ClickLocalIcon(Game().MyMapIndex);
    EXPECT_EQ(map->inputField_FindName->GetText(), "");
    ASSERT_EQ(map->WarpListItem_.Count(), 2);
    for (const Ref<WarpList>& area : map->WarpListItem_) EXPECT_TRUE(IsShown(area->warpListItem));

    // The dead can't warp: the press sends nothing and closes the map.
    me->deadOrAlive = DeadOrAlive::DEAD;
    map->WarpListItem_[1]->warpListItem->ClickListItem();
    map->ClickWarp();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(map->Object().ActiveSelf());
}

// The book opens the area first and then the place in it. The third round meets an area that is
// open already, which must stay open and not be folded as a press on the list would do.
TEST_F(MapScreenTest, PlacesOfABookAreChosenOnTheWorldMap) {
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    constexpr int Woods = 3, Wolves = 4; // an area, and a place in it
    for (const int place : {Woods, Wolves, Woods}) {
        map->NpcBookParantOpen(place);
        map->NpcBookOpen(place);
        EXPECT_EQ(map->WarpIndex, place);
        EXPECT_TRUE(map->WarpListItem_[1]->IsOn());
        EXPECT_TRUE(map->Button_Warp->TakesTouches);
    }
}

TEST_F(MapScreenTest, FavouritePlacesStayOnTheDevice) {
    minimap->MiniMapUpdate(150, 40, false);
    // 0 stands for an empty slot and 999 is no place in the table. Both are dropped on reading,
    // which leaves {1, 3}.
    const int kept[] = {1, 0, 3, 999};
    for (int i = 0; i < 4; ++i) Preferences().SetInt(fmt::format("warpInfoID_{}", i), kept[i]);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    EXPECT_EQ(map->list_FavoritesWarpID, (List<int>{1, 3}));
    // A press on a favourite removes it, on another place adds it: {1, 3} becomes {3} and then {3,
    // 2}. With the limit at 2, place 4 is turned away. Closing writes the list from slot 0 on,
    // without gaps.
    map->ClickFavoritesWarp(1);
    map->ClickFavoritesWarp(2);
    EXPECT_FALSE(IsShown(map->WarpListItem_[0]->warpListItem->Image_FavoritesOn));
    map->i32MaxFavorites = 2;
    map->ClickFavoritesWarp(4);
    map->Close();
    // The default of 9 tells a slot that was never written from one that holds a place.
    EXPECT_EQ(Preferences().GetInt("warpInfoID_0", 9), 3);
    EXPECT_EQ(Preferences().GetInt("warpInfoID_1", 9), 2);
}

TEST_F(MapScreenTest, TheWorldMapZoomsInStepsAndMovesToMarks) {
    minimap->MiniMapUpdate(150, 40, false);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    // Zooming out goes to 3 and then to 1, where another press changes nothing. Half a second
    // after each press lets the zoom finish before it is measured.
    for (int zoom : {3, 1, 1}) {
        map->MinusZoom();
        App::RunFrames(10, 0.05);
        EXPECT_EQ(map->LocalContainer->Object().LocalScale().X, static_cast<float>(zoom));
    }
    EXPECT_EQ(map->LocalContainer->AnchoredPosition(), Vector2());
    map->SetLocalContainerPos(map->Image_MyPoint);
    App::RunFrames(10, 0.05);
    EXPECT_EQ(map->LocalContainer->AnchoredPosition(), Vector2()); // the whole map stands still
    map->PlusZoom();
    map->SetLocalContainerPos(map->Image_MyPoint);
    App::RunFrames(10, 0.05);
    const Vector2 place = map->Image_MyPoint->Object().LocalPosition().XY();
    // To bring a mark to the middle, the map moves by the mark's place times the zoom, the other
    // way. The zoom is 3 after one step in from 1.
    EXPECT_NEAR(map->LocalContainer->AnchoredPosition().X, -3 * place.X, 0.01);
}

// The same ground takes taps, drags and zooming with two fingers, and only the first may send the
// player off. The message that there is no way serves as the sign that a tap was taken as one.
TEST_F(MapScreenTest, OnlyATapOnItsGroundLeadsThere) {
    Game().bsystemmsg = true;
    minimap->MiniMapUpdate(150, 40, false);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    map->ClickZoom(ToInt(ZoomType::reduce)); // nothing can be dragged
    App::RunFrames(10, 0.05);
    const auto corners = map->_Image_Local->Object().Rectangle()->WorldCorners();
    const Vector2 from = ((corners[0] + corners[2]) / 2).XY(), to = from + Vector2{0, 60};
    // Looks for the message 0.4 seconds after the press, then lets 8 seconds pass. Without that
    // wait, the message of one press would still be there and count for the next.
    const auto leads = [&](auto press) { // nowhere here, but the player is told
        press();
        App::RunFrames(8, 0.05);
        const bool isTold = IsTold(GameMain::GetTranslationFile("SYSTEM.NO_WAY_THERE"));
        App::RunFrames(80, 0.1); // until it is gone
        return isTold;
    };
    for (const int pointer : {Input::Mouse, 0}) {
        EXPECT_TRUE(leads([&] { Input::Tap(from, pointer); }));
        EXPECT_FALSE(leads([&] {
            Input::Press(from, pointer);
            Input::Move(to, pointer);
            Input::Release(to, pointer);
        })) << "it was pulled at";
    }
    // The first finger goes down and up on the same spot, which alone would be a tap. The second
    // one in between has to spoil it.
    EXPECT_FALSE(leads([&] {
        Input::Press(from, 0);
        Input::Press(to, 1);
        Input::Move(to + Vector2{0, 30}, 1);
        Input::Release(to + Vector2{0, 30}, 1);
        Input::Release(from, 0);
    })) << "two fingers zoom";
}

// A target one step away counts as reached. The map closes as after any walk that can begin,
// without the message that there is no way.
TEST_F(MapScreenTest, WhoIsThereAlreadyFindsTheFieldAgain) {
    Game().bsystemmsg = true;
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    MapGround::LeadTo(me->finaltilexy + Int3(1, 1));
    EXPECT_FALSE(map->Object().ActiveSelf());
    EXPECT_FALSE(IsTold(GameMain::GetTranslationFile("SYSTEM.NO_WAY_THERE")));
}

TEST_F(MapScreenTest, TheWorldMapGoesOnRoundItsList) {
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    // Drags 200 to the left and tells whether the map went along by more than 100, which leaves
    // room for some loss at the start of a drag.
    const auto draggedFrom = [&](Vector2 point) {
        const float before = map->LocalContainer->AnchoredPosition().X;
        Drag(point, point - Vector2(200, 0));
        return map->LocalContainer->AnchoredPosition().X < before - 100;
    };
    // Five pixels inside the list's corner, where the list has to keep the drag for itself. The
    // point used after it lies 100 below that, on the map.
    const Vector2 edgeOfList = map->WarpListCon->Rectangle()->WorldCorners()[0].XY() + Vector2(5, 5);
    EXPECT_FALSE(draggedFrom(edgeOfList));
    const Vector2 belowIt = edgeOfList + Vector2(250, -100);
    EXPECT_TRUE(draggedFrom(belowIt));
    Input::Scroll({0, -1}, belowIt);
    App::RunFrames(10, 0.05);
    // One notch of the wheel is one step of the zoom, as with the button.
    EXPECT_EQ(map->LocalContainer->Object().LocalScale().X, 3);
}

// Opening the map asks the server for the killers on it, and the answer comes in pages. Page 1
// starts the list over, while later pages add to it.
TEST_F(MapScreenTest, APressOnAHuntedKillerLeadsToHim) {
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    EXPECT_EQ(Sent<CP_MAP_HAKSALLIST>()._i32MapIndex, 101);
    const auto tell = [](int page, std::initializer_list<std::array<uint32_t, 3>> killers) {
        SP_MAP_HAKSALLIST list;
        list._32Page = page;
        int place = 0;
        for (const auto& [unique, x, y] : killers) {
            stHaksalPlayerInfo& killer = list._stHaksalPlayerInfo[place++];
            killer._ui32Unique = unique;
            // The tile is packed in one number, x in the upper 16 bits and y in the lower, as the
            // message expects. For (150, 50) that is 150 * 65536 + 50 = 9830450.
            killer._ui32Position = x << 16 | y;
            killer._wcName = fmt::format("killer{}", unique);
        }
        Arrives(list);
    };
    const auto shown = [&] {
        std::string names;
        for (const Ref<RectTransform>& mark : map->Image_ChaosPoint)
            if (IsShown(mark)) { // below what he is
                const std::string text = mark->Object().GetComponentInChildren<Text>(true)->GetText();
                names += text.substr(text.find('\n') + 1) + " ";
            }
        return names;
    };
    tell(1, {{1, 30, 30}, {2, 150, 50}, {3, 0, 0}, {4, 400, 20}, {5, 140, 30}}); // himself, nowhere, another group
    EXPECT_EQ(shown(), "killer2 killer5 ");
    // Marks are handed out in order to those who are shown, so the first one belongs to killer 2,
    // although he is second in the message.
    EXPECT_EQ(
        map->Image_ChaosPoint[0]->AnchoredPosition(),
        GroupPicture(*Game().mapManage->GetMapInfo(101), 0).PlaceOf(150, 50, map->LocalContainer->MeasuredSize()));
    tell(2, {{6, 120, 30}});
    EXPECT_EQ(shown(), "killer2 killer5 killer6 ");
    tell(1, {{5, 140, 30}});
    EXPECT_EQ(shown(), "killer5 ");
    map->Image_ChaosPoint[0]->GetComponent<Button>()->Click();
    // The mark was killer 2's before the new first page. The press must send the unique of the one
    // who has it now.
    EXPECT_EQ(Sent<CP_MAP_KWANGSAL_WARP>()._i32TargetUnique, 5u);
    map->ClickWorldMap();
    map->ClickMyPoint();
    EXPECT_EQ(shown(), "") << "until the server has told them again";
}

// The tile stays the same in all three cases and only the map's type changes, so a button left
// over from the case before would show up here.
TEST_F(MapScreenTest, TheWayOutStaysOnItsMap) {
    UICon_Minimap& map = *screen->_UICon_Minimap;
    const struct {
        const char* Type;
        bool Dungeon, Alliance;
    } cases[] = {{"AllianceMap", false, true}, {"Normal", false, false}, {"PartyDungeon", true, false}};
    for (const auto& one : cases) {
        Game().mapManage->mapInfoDic.Set(101, ReadMap("{}", one.Type));
        map.MiniMapUpdate(128, 40, true);
        EXPECT_EQ(map.DungeonUICon->ActiveSelf(), one.Dungeon) << one.Type;
        EXPECT_EQ(map.SpcialMapOutUICon->ActiveSelf(), one.Alliance) << one.Type;
    }
}

// --- The maps of the older main screen

TEST_F(MapScreenTest, TheOlderMinimapFollowsTheNewerOne) {
    const auto root = Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    const auto older = root->MiniMapContainer_ =
        Templates::Make<MiniMapContainer>("MiniMapContainer", manager->UIParent[0]);
    UICon_Minimap& newer = *screen->_UICon_Minimap;
    newer.MiniMapUpdate(127, 40, false);
    // 280 is the place of the older minimap when it is pushed aside. Tile 127 is the last one of
    // inner map 0, whose minimap is closed, and tile 128 the first of number 4, where it slides
    // back to 0.
    EXPECT_EQ(older->InnerContainer->AnchoredPosition().X, 280); // this place has none
    newer.MiniMapUpdate(128, 40, false);
    EXPECT_EQ(older->InnerContainer->AnchoredPosition().X, 0);
    older->ClickHide();
    newer.MiniMapUpdate(256, 40, false);
    EXPECT_EQ(older->InnerContainer->AnchoredPosition().X, 280) << "the player has closed it";
    Join(2, 1, 260, 44)->MapNum = 8;
    newer.ResetPartyMemberPos();
    // The older map counts from the corner of the inner map: (260, 44) is tile (4, 44) in number
    // 8. The mark is at 512 + 2 * (4 - 44) = 432 and 256 + 4 + 44 = 304.
    EXPECT_EQ(older->Image_PartyMemberPoint[0]->AnchoredPosition(), Vector2(432, 304));

    Game().mapManage->mapInfoDic.Set(101, ReadMap("{}", "SpecialDungeon"));
    // The dungeon ends in 2 seconds and the frames below run for 4, so the clock goes through its
    // end. Both minimaps watch that end, and only one of them may send the request to leave.
    Game().dungeonEndTimeStamp = Game().GetTImestampNowRealTime() + 2;
    older->MapTypeCheck();
    EXPECT_TRUE(older->DungeonUICon->ActiveSelf());
    App::RunFrames(40, 0.1);
    EXPECT_EQ(older->Text_RemainT->GetText(), GameMain::GetTranslationFile("UI.SPECIAL_DUNGEON.TIME_OUT"));
    EXPECT_TRUE(Sent().Empty()) << "the newer one leaves";
}

TEST_F(MapScreenTest, TheOlderWorldMapLeavesOutRowsOfInnerMaps) {
    const auto older = Templates::Make<WorldMpaUIContainer>("WorldMpaUIContainer", manager->UIParent[0]);
    Join(2, 1, 10, 4);
    older->Open();
    older->ClickZoom(); // it begins with the whole map
    const struct {
        const char* Shape;
        Vector2 Size, Place;
    } cases[] = {{"[1, 0, 0, 0]", {2048, 896}, {128, 0}}, {"[0, 1, 0, 1]", {1536, 1024}, {0, 0}}};
    for (const auto& one : cases) {
        Game().mapManage->mapInfoDic.Set(101, ReadMap(fmt::format("{{\"MapShape\": {}}}", one.Shape)));
        older->Open();
        EXPECT_EQ(older->LocalContainer->Size(), one.Size);
        EXPECT_EQ(older->LocalContainer->Object().FindChild("LocalMap_0101")->Rectangle()->AnchoredPosition(),
                  one.Place);
        // Rows that are left out change the size of the container but not the tile's place in it:
        // (10, 4) stays at 2 * (10 - 4) = 12 and 10 + 4 = 14.
        EXPECT_EQ(older->Image_PartyMemberPoint[0]->AnchoredPosition(), Vector2(12, 14));
    }
    older->ClickZoom();
    // With the whole map in view again, the player's mark is four times as large.
    EXPECT_EQ(older->Image_MyPoint->Object().LocalScale().X, 4);
}

// --- The party

TEST_F(MapScreenTest, ThePartyTabShowsMembersAndOffersWhatTheirRoleAllows) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    PartyMemberInfo members[5];
    for (uint32_t i = 0; i < 5; ++i) {
        members[i].charunique = i + 1;
        members[i].fieldunique = 100 + i;
        members[i].charJob = 2;
        members[i].fHp = 50;
    }
    // A place with unique 0 is passed over and not counted, so five entries make four members.
    members[2].charunique = 0; // an empty place
    tab.SetPartyMemberInfo(members, 0);
    EXPECT_EQ(tab.PartyState_, PartyState::PartyLeader);
    EXPECT_EQ(tab.curMemberCnt, 4);
    EXPECT_FALSE(tab.Button_PartyControl->ActiveSelf()); // full
    // The first row is the player's own and offers to leave, while the leader's other rows offer
    // to expel.
    EXPECT_NE(tab.ListItem_PartyList_[0]->Text_LeaveOrBen->GetText(),
              tab.ListItem_PartyList_[1]->Text_LeaveOrBen->GetText());
    // Health arrives in percent and is kept as a part of 1.
    EXPECT_EQ(Game().dicPartyMember[2]->HP, 0.5f);
    tab.SetPartyInfo(2, 5, 80, 30);
    EXPECT_NEAR(tab.ListItem_PartyList_[1]->Bar_HP->Value(), 0.8f, 1e-5);
    EXPECT_NEAR(tab.ListItem_PartyList_[1]->Bar_MP->Value(), 0.3f, 1e-5);
    tab.ListItem_PartyList_[1]->ClickLeave();
    EXPECT_EQ(Sent<CP_Party>().iType, 6); // expelled

    // Now the player is second and someone else leads. A press on the other's row has to do
    // nothing, as a mere member can't expel.
    std::swap(members[0].charunique, members[1].charunique);
    tab.SetPartyMemberInfo(members, 0);
    EXPECT_EQ(tab.PartyState_, PartyState::PartyMember);
    tab.ListItem_PartyList_[0]->ClickLeave();
    EXPECT_TRUE(Sent().Empty());
    tab.PartyResult(0, 5, 0, "", 0, 0);
    EXPECT_EQ(tab.PartyState_, PartyState::None);
    EXPECT_TRUE(Game().dicPartyMember.Empty());
}

// The invitation lasts about 10 seconds: after 9.9 nothing has been sent, and after 10.2 it has
// been withdrawn by the name it was made with.
TEST_F(MapScreenTest, AnInvitationWithoutAnAnswerIsTakenBack) {
    PartyTabUIContainer& tab = *screen->PartyTabUIContainer_;
    tab.PartyResult(0, 2, 0, "임꺽정", 1, 0);
    EXPECT_TRUE(tab.InviteControl->ActiveSelf());
    App::RunFrames(99, 0.1);
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(3, 0.1);
    const CP_Party taken = Sent<CP_Party>();
    EXPECT_EQ(taken.iType, 3);
    EXPECT_EQ(std::string(taken.strName), "임꺽정");
    EXPECT_FALSE(tab.InviteControl->ActiveSelf());

    tab.PartyResult(0, 2, 0, "임꺽정", 1, 0);
    tab.PartyResult(0, 3, 0, "", 0, 0); // answered
    // These 12 seconds are longer than an invitation lasts, so a countdown that the answer had
    // failed to stop would send something here.
    App::RunFrames(120, 0.1);
    EXPECT_TRUE(Sent().Empty());
}

// --- Sieges

TEST_F(MapScreenTest, SiegeStagesCountDownAlsoBehindAHiddenSign) {
    Game().Base_SiegeState = Siege_State::Ready;
    screen->SiegeIcon_Setting(3700, false);
    EXPECT_TRUE(screen->Btn_Siege->ActiveSelf());
    EXPECT_EQ(screen->Text_Siege->GetText(), "01:01:40");
    const uint32_t end = screen->fSiege_RemainT;
    Game().mapManage->mapInfoDic.Set(101, ReadMap("{}", "CastleMap"));
    screen->SiegeIcon_FieldCheck();
    EXPECT_FALSE(screen->Btn_Siege->ActiveSelf());
    EXPECT_TRUE(screen->IsDelayed("SiegeTime_Set"));
    Game().mapManage->mapInfoDic.Set(101, ReadMap("{}"));
    screen->SiegeIcon_FieldCheck();
    EXPECT_TRUE(screen->Btn_Siege->ActiveSelf());
    EXPECT_EQ(screen->fSiege_RemainT, end);
    Game().Base_SiegeState = Siege_State::End;
    screen->SiegeIcon_FieldCheck();
    EXPECT_FALSE(screen->Btn_Siege->ActiveSelf());
    EXPECT_FALSE(screen->IsDelayed("SiegeTime_Set"));
}

TEST_F(MapScreenTest, WhoStandsAtTheCastleSeesEachStageInItsPanel) {
    Game().mapManage->mapInfoDic.Set(101, ReadMap("{}", "CastleMap"));
    const Ref<SceneObject> panel = screen->questTanCon_Child_Castle[0];
    for (Siege_State stage : {Siege_State::Ready, Siege_State::Eve, Siege_State::Ing}) {
        SCOPED_TRACE(ToInt(stage));
        // Hidden before each stage, so that the panel can't pass merely because the stage before
        // had opened it.
        panel->SetActive(false);
        Game().Base_SiegeState = stage;
        screen->SiegeIcon_Setting(60, false);
        EXPECT_TRUE(panel->ActiveSelf());
        EXPECT_FALSE(screen->Btn_Siege->ActiveSelf());
    }
}

// During the siege the whole castle map counts as disputed, whatever its inner map says, except
// where the player stands on a tile named Safe_TILE. ShowDanger looks at both again and passes the
// result to the older minimap.
TEST_F(MapScreenTest, ACastleAtWarIsSafeOnlyInItsCourt) {
    Game().mapManage->mapInfoDic.Set(101, ReadMap("{}", "CastleMap"));
    const auto root = Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    const auto older = root->MiniMapContainer_ =
        Templates::Make<MiniMapContainer>("MiniMapContainer", manager->UIParent[0]);
    minimap->MiniMapUpdate(150, 40, false);
    EXPECT_EQ(older->Text_MapType->GetText(), "안전");
    Game().Base_SiegeState = Siege_State::Ing;
    minimap->ShowDanger();
    EXPECT_EQ(minimap->Text_MapType->GetText(), "분쟁");
    EXPECT_EQ(older->Text_MapType->GetText(), "분쟁") << "so does the older map";
    // The map is cut down to a single tile, so the player has to stand at (0, 0) to be on it.
    Game().AllTiles = {Tile::Named("Safe_TILE")};
    me->finaltilexy = {};
    minimap->ShowDanger();
    EXPECT_EQ(minimap->Text_MapType->GetText(), "안전");
}

TEST_F(MapScreenTest, AFallenGateStaysGrey) {
    const List<std::string> holders{"", "장보고", "", ""};
    // Each gate has a byte with its health in percent: the lowest 0x64 is 100 for the south, the
    // next is 0 for the east, and 0x32 is 50 for the north.
    screen->Receive_SiegeTab_ProgressInfo(0, 0x32'00'64, 0x64'64'64'64, holders);
    EXPECT_EQ(screen->Text_SiegeTab_RemainTime->GetText(), "-");
    EXPECT_EQ(screen->Slider_SouthCastleGateHp->Value(), 100);
    EXPECT_EQ(screen->Slider_NorthCastleGateHp->Value(), 50);
    // The east gate is reported at 100 after it was at 0. It stays grey all the same, since a gate
    // that has fallen is out for good.
    screen->Receive_SiegeTab_ProgressInfo(0, 0x32'64'64, 0x64'64'64'64, holders);
    EXPECT_EQ(screen->Image_EastCastleGate->GetColor().R, 0.5f);
    EXPECT_EQ(screen->Image_SouthCastleGate->GetColor().R, 1);
    EXPECT_EQ(screen->Text_SinmulBuff_Char[1]->GetText(), "장보고");
}

// The clock and the bar have different scales: the clock starts at 59 while the bar reaches to 90.
// After 3.1 seconds the clock has gone down by 3. A castle held by 0 is held by nobody, which
// hides the panel.
TEST_F(MapScreenTest, WhoOccupiesTheCastleIsTimed) {
    screen->Castle_OccupyState(0xFFFFFFFF, "백호", {}, 90);
    EXPECT_EQ(screen->Text_SiegeTimer->GetText(), "59");
    EXPECT_EQ(screen->Slider_CastleOccupy->Max(), 90);
    App::RunFrames(31, 0.1);
    EXPECT_EQ(screen->Text_SiegeTimer->GetText(), "56");
    screen->Castle_OccupyState(0, "백호", {}, 90);
    EXPECT_FALSE(screen->OccupyCon->ActiveSelf());
}

// --- What is open for a time

TEST_F(MapScreenTest, TheCastleButtonShowsTheNextStep) {
    CastleState& castles = Game();
    castles._iCastleTimeIndex = 1;
    castles._CastleStateTime = std::make_shared<CastleStateTime>();
    const uint32_t now = Game().GetTImestampNowRealTime();
    const struct {
        uint32_t Left;
        const char* Clock;
    } cases[] = {{90, "01:30"}, {3600, "01:00:00"}, {7500, "02:05:00"}};
    for (const auto& one : cases) {
        // The time for declarations is over at this moment, so the step that comes next is the
        // start of the battle.
        castles._CastleStateTime->_uDeclareEndTime = now;
        castles._CastleStateTime->_uBattleStartTime = now + one.Left;
        screen->SetCastleQuickTime();
        EXPECT_NE(screen->_TextCastleQuickTime->GetText().find(one.Clock), std::string::npos)
            << screen->_TextCastleQuickTime->GetText();
        EXPECT_TRUE(screen->Button_CastleOpen->ActiveSelf());
    }
    // With no step ahead, the button goes and its delayed update must end with it.
    castles._CastleStateTime->_uBattleStartTime = now;
    screen->SetCastleQuickTime();
    EXPECT_FALSE(screen->Button_CastleOpen->ActiveSelf());
    EXPECT_FALSE(screen->IsDelayed("CastleQuickTimeProcess"));
}

TEST_F(MapScreenTest, TheBannerOfTheNextSiegeGivesWay) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    const struct {
        uint32_t Left;
        // Whole days are rounded down, and below a day the banner turns into a clock. The bracket
        // before 04:30 makes sure that no hours stand in front, as "00:04:30" would contain the
        // digits too.
        const char* Text;
    } cases[] = {{3 * 86400 + 7200, "D-3"}, {5 * 3600 + 7 * 60 + 9, "05:07:09"}, {270, ">04:30"}};
    Dictionary<std::string, std::string>& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    for (const auto& one : cases) {
        defines.Set("CastleDday", std::to_string(now + one.Left));
        screen->CastleDday(true);
        EXPECT_NE(screen->_Text_WorldCastleDday->GetText().find(one.Text), std::string::npos) << one.Text;
    }
    // While the way to the castle is open, its own button matters more and the banner stays away,
    // even when it is asked for.
    screen->SetCastleWarpActive(1, true);
    screen->CastleDday(true);
    EXPECT_FALSE(screen->_WorldCastleDday->ActiveSelf());
    screen->SetCastleWarpActive(1, false);
    screen->CastleDday(true);
    EXPECT_TRUE(screen->_WorldCastleDday->ActiveSelf());
    defines.Set("CastleDday", std::to_string(now - 5)); // over: that of all servers is next
    // The minute on top keeps the banner at two days, even if a second passes before it is read.
    defines.Set("WorldCastleDday", std::to_string(now + 2 * 86400 + 60));
    ShowNextSiege(*screen, true);
    EXPECT_NE(screen->_Text_WorldCastleDday->GetText().find("D-2"), std::string::npos);
    defines.Clear();
}

TEST_F(MapScreenTest, SharedHuntingGroundsAreAnnouncedOnceAndClose) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    TableResource::Read("Harvolen_SpecialDungeonInfo", *Files::Read("content/tables/Harvolen_SpecialDungeonInfo.txt"));
    me->level = 1;
    screen->SetUnionEnteranceTime(1, now - 3, now + 2);
    // After these 4.8 seconds the time is over. Nothing may have been announced in between to
    // someone of level 1.
    App::RunFrames(48, 0.1);
    EXPECT_FALSE(manager->Find<UICon>(enum_UICon::UICon_Confirm_BossAppearMsg))
        << "it was too early for him, then late";
    me->level = 60;
    // The times count from the now taken at the start, and 4.8 seconds have gone by since. The
    // next 48 frames lead to 9.6, between 8 and 11, so the button is there.
    screen->SetUnionEnteranceTime(1, now + 8, now + 11);
    EXPECT_FALSE(screen->Button_Union->ActiveSelf());
    App::RunFrames(48, 0.1);
    EXPECT_TRUE(screen->Button_Union->ActiveSelf());
    // The second ground would be open from 100 to 200. The button still follows the first one's
    // times and is gone at 13.8 seconds.
    screen->SetUnionEnteranceTime(2, now + 100, now + 200); // only changes what the button opens
    EXPECT_EQ(screen->unionType, 2);
    App::RunFrames(42, 0.1);
    EXPECT_FALSE(screen->Button_Union->ActiveSelf());
}
