// The world map: the party, quests, places to warp to, zooming, and killers who are hunted.
#include "ui/maps/MapScreenTest.h"

#include "ChangedForNow.h"
#include "engine/Assets.h"
#include "engine/Preferences.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/PlayerText.h"
#include "map/GroupPicture.h"
#include "protocol/Combat.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/Quests.h"
#include "tables/DataHolder.h"
#include "tables/TableReader.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/FollowingText.h"
#include "ui/maps/worldmap/LocalMapShortcutIcon.h"
#include "ui/maps/worldmap/PointPool.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/maps/worldmap/WarpList.h"
#include "ui/maps/worldmap/WarpListItem.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/OlderMaps.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "world/FieldNews.h"

// Drives the world map, and its older form, through the handlers of their buttons and through
// touches. The list of places, the icons and the button to warp share one choice, so the tests
// choose in one of them and read the others. Marks of the party, of quests and of killers are
// counted by what is shown, since marks that aren't needed stay in the scene hidden. Where the
// part of the map matters, the own tile is told before the map opens. Opening and zooming need
// frames to finish.
class WorldMapTest : public MapScreenTest {
protected:
    Ref<UICon_WorldMap> OpenWorldMap() {
        // The 20 frames make one second, in which the window can finish opening.
        manager->UIOpen(enum_UICon::UICon_WorldMap);
        App::RunFrames(20, 0.05);
        return manager->Find<UICon_WorldMap>(enum_UICon::UICon_WorldMap);
    }
    Ref<UICon_WorldMap> OpenInTown() {
        // Tells the tile on which SetUp has put the character, so the game knows the part of the
        // map before the window is filled.
        GoTo(me->finaltilexy.X, me->finaltilexy.Y);
        return OpenWorldMap();
    }
};

TEST_F(WorldMapTest, BothMapsShowThePartyThatIsNear) {
    GoTo(150, 40);
    Join(1, 1, 150, 40);                  // the player himself
    Join(2, 2, 20, 20);                   // another inner map of the same group
    Join(3, 3, 400, 20);                  // another group
    Join(4, 4, 30, 20)->MapID = OtherMap; // another map
    Join(5, 9, 30, 20);                   // there is no mark for a ninth member
    // Join changes only the dictionary and tells nobody, so the marks are asked to follow.
    minimap->ResetPartyMemberPos();
    // One digit for each mark: 1 when it's shown, 0 when it's hidden.
    auto shown = [](const auto& marks) {
        std::string text;
        for (const auto& mark : marks) text += IsShown(mark) ? '1' : '0';
        return text;
    };
    // Only the second member passes. His number 2 gives him the second mark, and the hidden first
    // one isn't used to close the gap.
    EXPECT_EQ(shown(minimap->Image_PartyMemberPoint), "0100");
    // The name in the party begins like a markup tag, so the label is compared with the text made
    // for maps and not with the bare name.
    EXPECT_EQ(minimap->Image_PartyMemberPoint[1]->Object().GetComponentInChildren<Text>(true)->GetText(),
              MemberText(2, "<b>동무", MembersOn::Maps));
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    ASSERT_TRUE(map);
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0100");
    map->ClickWorldMap();
    // The whole world is in view now. News of a member's step must not bring his mark back onto
    // it.
    map->PartyMemberMove(2);
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0000");

    map->ClickMyPoint();
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0100");
    SP_Party hasLeft;
    // Only the kind of action is set. When the player leaves, the marks must go from both maps,
    // though the members were never removed one by one.
    hasLeft.iType = PartyAction::Leave;
    Arrives(hasLeft);
    EXPECT_EQ(shown(minimap->Image_PartyMemberPoint), "0000");
    EXPECT_EQ(shown(map->Image_PartyMemberPoint), "0000");
}

TEST_F(WorldMapTest, QuestsAreNumberedWhereTheyLead) {
    constexpr int Near = 7, Distant = 8;
    _TextData_QuestInfo_New& hunt = *NewRow<_TextData_QuestInfo_New>();
    _TextData_QuestInfo_New& far = *NewRow<_TextData_QuestInfo_New>();
    hunt.strQuest_Name = "사냥";
    hunt.List_QuestTarget.Add({.iQuest_Goal_Type = ToInt(GoalType::Kill), .iQuest_Goal_Var = 5});
    far.List_QuestTarget = hunt.List_QuestTarget;
    hunt.iQuest_GoalLocationMapIDX = Here;
    hunt.iQuest_GoalLocation1 = {140, 50};
    // A goal at (0, 0) is no goal. It is left out, and the third gets the number 2, so the numbers
    // have no gap.
    hunt.iQuest_GoalLocation2 = {0, 0};
    hunt.iQuest_GoalLocation3 = {145, 45};
    far.iQuest_GoalLocationMapIDX = OtherMap;
    far.iQuest_GoalLocation1 = {10, 10};
    auto& quests = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
    quests.Set(Near, &hunt);
    quests.Set(Distant, &far);
    // Points come from a pool, so only the ones shown are read.
    const auto marks = [](const UICon_WorldMap& map) {
        std::string shown;
        for (const Ref<PointObject>& each : map.QuestPoints->list_PointPool)
            if (IsShown(each)) shown += each->Text_This->GetText();
        return shown;
    };
    Game().mainQuest->QuestStart(Near, true);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    ASSERT_TRUE(map);
    EXPECT_EQ(marks(*map), "12");
    // Both goals belong to one quest, so its name stands beside each number.
    EXPECT_EQ(map->Text_QuestPoints->PlainText(), "1  사냥\n2  사냥");
    map->Close();
    Game().mainQuest->QuestStart(Distant, true);
    OpenWorldMap();
    // The new quest leads to another map. Both points of the earlier quest are still in the pool
    // and must have been hidden on reopening.
    EXPECT_EQ(marks(*map), "");
    EXPECT_FALSE(IsShown(map->QuestNames));
}

TEST_F(WorldMapTest, APlaceIsChosenPaidForAndWarpedTo) {
    const Ref<UICon_WorldMap> map = OpenInTown();
    ASSERT_TRUE(map);
    // Town and Woods head the two areas of this map. Far is left out, as it lies on the other map.
    ASSERT_EQ(map->WarpListItem_.Count(), 2);
    const Ref<WarpList> woods = map->WarpListItem_[1];
    ASSERT_EQ(woods->list_WarpListItem.Count(), 1); // the place without an area isn't listed
    // Nothing is chosen yet, so the button has nowhere to lead.
    EXPECT_FALSE(map->Button_Warp->TakesTouches);

    woods->warpListItem->ClickListItem();
    EXPECT_TRUE(IsShown(woods->list_WarpListItem[0]));
    EXPECT_TRUE(map->Button_Warp->TakesTouches);
    // The row of Woods has a price of 500, which is not asked here.
    EXPECT_EQ(map->Text_CostCoin->GetText(), "0"); // the place is on this map, so the way costs nothing
    woods->list_WarpListItem[0]->ClickListItem();
    Sent().Clear(); // the map has asked who is hunted there
    map->ClickWarp();
    EXPECT_EQ(Sent<CP_Warp>().iWarpIndex, Wolves);

    me->deadOrAlive = DeadOrAlive::DEAD;
    // A place is chosen again, so it is his death and not a missing choice that stops the warp.
    woods->warpListItem->ClickListItem();
    map->ClickWarp();
    EXPECT_TRUE(Sent().Empty());
    // The map closes although no warp was sent.
    EXPECT_FALSE(map->Object().ActiveSelf());
}

TEST_F(WorldMapTest, IconsAndTheListChooseTheSamePlace) {
    const Ref<UICon_WorldMap> map = OpenInTown();
    ASSERT_TRUE(map);
    const Ref<WarpList> town = map->WarpListItem_[0], woods = map->WarpListItem_[1];
    woods->warpListItem->ClickListItem();
    woods->list_WarpListItem[0]->ClickListItem();
    // The chosen place has an icon, which stays in view when it's pressed.
    Ref<LocalMapShortcutIcon> wolves;
    // The icon is looked up by the number of its place, since its position in the scene says
    // nothing.
    for (const auto& icon : map->Object().GetComponentsInChildren<LocalMapShortcutIcon>())
        if (icon->WarpInfoID == Wolves) wolves = icon;
    ASSERT_TRUE(wolves);
    wolves->ClickShortcut();
    EXPECT_TRUE(IsShown(wolves));
    // The list of the area is open, so another press on its heading folds it.
    woods->warpListItem->ClickListItem();
    EXPECT_FALSE(woods->IsOn());
    // Choosing through the icon of the heading must open the folded list again, so that both show
    // the same choice.
    woods->warpListItem->LocalMapShortcutIcon->GetComponent<LocalMapShortcutIcon>()->ClickShortcut();
    EXPECT_TRUE(woods->IsOn());

    // When the chosen place has no icon, the button must not lead to the last one.
    town->warpListItem->LocalMapShortcutIcon = nullptr;
    town->warpListItem->ClickListItem();
    // Woods was chosen before. A button still switched on would warp there while Town is marked.
    EXPECT_FALSE(map->Button_Warp->TakesTouches);
}

TEST_F(WorldMapTest, PlacesAreFoundByName) {
    const Ref<UICon_WorldMap> map = OpenInTown();
    ASSERT_TRUE(map);
    const auto search = [&](const char* name) {
        map->inputField_FindName->SetText(name);
        // Writing the text doesn't search by itself, so the search is started by hand.
        map->Search();
    };
    const Ref<WarpList> town = map->WarpListItem_[0], woods = map->WarpListItem_[1];
    search("Wol");
    EXPECT_FALSE(IsShown(town->warpListItem));
    // The name Woods doesn't contain the text, but the heading stays because a place below it
    // does.
    EXPECT_TRUE(IsShown(woods->warpListItem));
    EXPECT_TRUE(IsShown(woods->list_WarpListItem[0]));
    // Town, Woods and Wolves all contain this letter, in both areas.
    search("o");
    EXPECT_TRUE(IsShown(town->warpListItem)) << "all that fit are shown, not only the last one";
    EXPECT_TRUE(IsShown(woods->list_WarpListItem[0]));
    search("");
    EXPECT_TRUE(IsShown(town->warpListItem));
    // An empty search shows the headings but folds the lists that the search had opened.
    EXPECT_FALSE(IsShown(woods->list_WarpListItem[0]));
    search("Wol");
    // Leaves the map while a search is on and comes back to the same map by its icon.
    map->ClickWorldMap();
    map->ClickLocalIcon(Game().MyMapIndex);
    EXPECT_EQ(map->inputField_FindName->GetText(), "") << "another map is shown whole";
    // Town was hidden by the search, so it must be shown again along with its neighbour.
    ASSERT_EQ(map->WarpListItem_.Count(), 2);
    for (const Ref<WarpList>& area : map->WarpListItem_) EXPECT_TRUE(IsShown(area->warpListItem));
}

TEST_F(WorldMapTest, ItsListIsThatOfTheMapThatIsShown) {
    // The other map needs an entry of its own, or there would be nothing to switch to.
    Game().mapManage->mapInfoDic.Set(OtherMap, MakeSmallMap("{}"));
    const Ref<UICon_WorldMap> map = OpenInTown();
    ASSERT_TRUE(map);
    for (int i = 0; i < 2; ++i) map->ClickLocalIcon(OtherMap); // the second press changes nothing
    ASSERT_EQ(map->WarpListItem_.Count(), 1);
    // Far is the only place with that map's number.
    EXPECT_EQ(map->WarpListItem_[0]->warpListItem->i32WarpID, Far);
    map->ClickMyPoint();
    ASSERT_EQ(map->WarpListItem_.Count(), 2);
    // Going back to the player's own map must rebuild the list, not only move the picture.
    EXPECT_EQ(map->WarpListItem_[0]->warpListItem->i32WarpID, Town);
}

TEST_F(WorldMapTest, ItFollowsThePlayerHisMoneyAndHisLevel) {
    Game().mapManage->mapInfoDic.Set(OtherMap, MakeSmallMap("{}"));
    Game().money = 0;
    const Ref<UICon_WorldMap> map = OpenInTown();
    ASSERT_TRUE(map);
    const Vector2 before = map->Image_MyPoint->AnchoredPosition();
    me->finaltilexy = {140, 50, 0};
    // The window stays open, so the mark has to follow the news of the tile.
    GoTo(140, 50);
    EXPECT_NE(map->Image_MyPoint->AnchoredPosition(), before);

    map->ClickLocalIcon(OtherMap);
    ASSERT_EQ(map->WarpListItem_.Count(), 1);
    const Ref<WarpListItem> far = map->WarpListItem_[0]->warpListItem;
    far->ClickListItem();
    // Far lies on another map, so here the price of 500 counts, and the player has nothing.
    EXPECT_FALSE(map->Button_Warp->TakesTouches);
    // Exactly the price is enough.
    Game().money = 500;
    // Setting the money tells nobody. The button is judged anew only on this news.
    News::Tell(Refresh::Coins);
    EXPECT_TRUE(map->Button_Warp->TakesTouches);

    const std::string fitting = far->Text_Level->GetText();
    // The place is meant for level 3, so at level 90 its text must be written in another way.
    me->level = 90;
    // Writes the texts that follow the level again, while the list itself stays as it is.
    WriteFollowing(Refresh::Level);
    EXPECT_NE(far->Text_Level->GetText(), fitting) << "the place has become an easy one";
}

TEST_F(WorldMapTest, PlacesOfABookAreChosenOnTheWorldMap) {
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    // Pressing a heading twice folds its list, but a choice from the book must leave the area
    // open, also the second time.
    for (const int place : {Woods, Wolves, Woods}) { // an area, a place in it, and the area again
        // The area is opened before the place in it is chosen.
        map->NpcBookParantOpen(place);
        map->NpcBookOpen(place);
        EXPECT_EQ(map->WarpIndex, place);
        EXPECT_TRUE(map->WarpListItem_[1]->IsOn());
        EXPECT_TRUE(map->Button_Warp->TakesTouches);
    }
}

TEST_F(WorldMapTest, FavouritePlacesStayOnTheDevice) {
    GoTo(150, 40);
    constexpr int None = 0, InNoTable = 999;
    const int kept[] = {Town, None, Woods, InNoTable};
    // Each favourite has a key with its position, from warpInfoID_0 on.
    for (int i = 0; i < 4; ++i) Preferences().SetInt(fmt::format("warpInfoID_{}", i), kept[i]);
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    // The empty entry and the number without a row are dropped, and the rest move together.
    EXPECT_EQ(map->list_FavoritesWarpID, (List<int>{Town, Woods}));
    // Pressing a favourite takes it out and pressing another place adds it at the end, which
    // leaves Woods and Shop.
    map->ClickFavoritesWarp(Town);
    map->ClickFavoritesWarp(Shop);
    EXPECT_FALSE(IsShown(map->WarpListItem_[0]->warpListItem->Image_FavoritesOn));
    // The list now holds as many as it may, so Wolves is turned away and pushes nobody out.
    map->i32MaxFavorites = 2;
    map->ClickFavoritesWarp(Wolves);
    map->Close();
    // Town is gone, so Woods has moved up to the first key. The default of 9 would betray a key
    // that was never written.
    EXPECT_EQ(Preferences().GetInt("warpInfoID_0", 9), Woods);
    EXPECT_EQ(Preferences().GetInt("warpInfoID_1", 9), Shop);
}

TEST_F(WorldMapTest, TheWorldMapZoomsInStepsAndMovesToMarks) {
    const Ref<UICon_WorldMap> map = OpenInTown();
    // The first step down ends at 3 and the next at 1. The third changes nothing, as 1 is the
    // smallest zoom.
    for (int zoom : {3, 1, 1}) {
        map->MinusZoom();
        // Half a second, in which the zoom glides to its new value.
        App::RunFrames(10, 0.05);
        EXPECT_EQ(map->LocalContainer->Object().LocalScale().X, static_cast<float>(zoom));
    }
    EXPECT_EQ(map->LocalContainer->AnchoredPosition(), Vector2());
    map->SetLocalContainerPos(map->Image_MyPoint);
    App::RunFrames(10, 0.05);
    EXPECT_EQ(map->LocalContainer->AnchoredPosition(), Vector2()); // the whole map can't be moved
    map->PlusZoom();
    // No frame runs after the press, so the target must be reckoned with the zoom that is being
    // reached and not with the present one.
    map->SetLocalContainerPos(map->Image_MyPoint);
    App::RunFrames(10, 0.05);
    const Vector2 place = map->Image_MyPoint->Object().LocalPosition().XY();
    // At zoom 3 a mark 100 units right of the middle is drawn 300 away, so the map must move by
    // -300 to centre it.
    EXPECT_NEAR(map->LocalContainer->AnchoredPosition().X, -3 * place.X, 0.01);
}

TEST_F(WorldMapTest, TwoFingersZoomTheWorldMap) {
    const Ref<UICon_WorldMap> map = OpenInTown();
    const Vector2 middle = Input::ScreenSize() / 2;
    // Returns the change of zoom: below zero when the map has become smaller.
    const auto pinch = [&](float from, float to) { // how far each finger is from the middle
        const float before = map->LocalContainer->Object().LocalScale().X;
        Input::Press(middle - Vector2(from, 0), 0);
        App::RunFrame(0.05);
        // The second finger comes down a frame after the first, as real fingers seldom land
        // together.
        Input::Press(middle + Vector2(from, 0), 1);
        App::RunFrame(0.05);
        for (int i = 1; i <= 5; ++i) {
            // Five even steps: from 180 to 60 the finger stands at 156, 132, 108, 84 and 60.
            const Vector2 place((from * static_cast<float>(5 - i) + to * static_cast<float>(i)) / 5, 0);
            Input::Move(middle - place, 0);
            Input::Move(middle + place, 1);
            App::RunFrame(0.05);
        }
        // The fingers also leave one after the other, and the one that remains must not change the
        // zoom.
        Input::Release(0);
        App::RunFrame(0.05);
        Input::Release(1);
        App::RunFrames(10, 0.05);
        return map->LocalContainer->Object().LocalScale().X - before;
    };
    EXPECT_LT(pinch(180, 60), 0);
    EXPECT_GT(pinch(60, 180), 0);
    // The distance between the fingers grows from 120 to 200, which is too little for a step. The
    // pinch before it, from 120 to 360, was enough.
    EXPECT_EQ(pinch(60, 100), 0) << "fingers never lie quite still";
}

TEST_F(WorldMapTest, TheWorldMapGoesOnRoundItsList) {
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    const auto draggedFrom = [&](Vector2 point) {
        const float before = map->LocalContainer->AnchoredPosition().X;
        Drag(point, point - Vector2(200, 0));
        // Half of the dragged way is enough to count as moving, so the test doesn't hang on the
        // exact distance.
        return map->LocalContainer->AnchoredPosition().X < before - 100;
    };
    // Five units inside the corner, so the drag begins on the list and must not move the map
    // behind it.
    const Vector2 edgeOfList = map->WarpListCon->Rectangle()->WorldCorners()[0].XY() + Vector2(5, 5);
    EXPECT_FALSE(draggedFrom(edgeOfList));
    const Vector2 belowIt = edgeOfList + Vector2(250, -100);
    EXPECT_TRUE(draggedFrom(belowIt));
    // One notch of the wheel makes the same step down as MinusZoom, from the opening zoom to 3.
    Input::Scroll({0, -1}, belowIt);
    App::RunFrames(10, 0.05);
    EXPECT_EQ(map->LocalContainer->Object().LocalScale().X, 3);
}

TEST_F(WorldMapTest, APressOnAHuntedKillerLeadsToHim) {
    const Ref<UICon_WorldMap> map = OpenWorldMap();
    // Opening the map asks for the killers at once, and for those of the map in view.
    EXPECT_EQ(Sent<CP_MAP_HAKSALLIST>()._i32MapIndex, Here);
    // Sends one page of killers as the server would. Entries beyond the given ones keep their
    // defaults.
    const auto tell = [](int page, std::initializer_list<std::array<uint32_t, 3>> killers) {
        SP_MAP_HAKSALLIST list;
        list._32Page = page;
        int place = 0;
        for (const auto& [unique, x, y] : killers) {
            stHaksalPlayerInfo& killer = list._stHaksalPlayerInfo[place];
            ++place;
            killer._ui32Unique = unique;
            // Column and row travel packed in one number.
            killer._ui32Position = PackedValues::CombineXY(static_cast<int>(x), static_cast<int>(y));
            killer._wcName = fmt::format("killer{}", unique);
        }
        Arrives(list);
    };
    const auto shown = [&] {
        std::string names;
        for (const Ref<RectTransform>& mark : map->Image_ChaosPoint)
            if (IsShown(mark)) { // the name stands below the mark's first line
                // If the text has no line break, find gives npos, and adding 1 makes it 0, so the
                // whole text is taken.
                const std::string text = mark->Object().GetComponentInChildren<Text>(true)->GetText();
                names += text.substr(text.find('\n') + 1) + " ";
            }
        return names;
    };
    tell(1, {{1, 30, 30}, // the player himself
             {2, 150, 50},
             {3, 0, 0},    // has no place on the map
             {4, 400, 20}, // on another group's picture
             {5, 140, 30}});
    // Three of the five are left out, and they use up no marks.
    EXPECT_EQ(shown(), "killer2 killer5 ");
    // So the first mark belongs to killer2, who came second in the packet. His place is reckoned
    // on the picture of the first group.
    EXPECT_EQ(
        map->Image_ChaosPoint[0]->AnchoredPosition(),
        GroupPicture(*Game().mapManage->GetMapInfo(Here), 0).PlaceOf(150, 50, map->LocalContainer->MeasuredSize()));
    // A later page adds to the marks.
    tell(2, {{6, 120, 30}});
    EXPECT_EQ(shown(), "killer2 killer5 killer6 ");
    // The first page begins a new list, so the three marks from before go.
    tell(1, {{5, 140, 30}});
    EXPECT_EQ(shown(), "killer5 ");
    // This mark stood for killer2 before. A press must lead to the one it shows now, not to the
    // one it was first made for.
    map->Image_ChaosPoint[0]->GetComponent<Button>()->Click();
    EXPECT_EQ(Sent<CP_MAP_KWANGSAL_WARP>()._i32TargetUnique, 5u);
    map->ClickWorldMap();
    map->ClickMyPoint();
    EXPECT_EQ(shown(), "") << "until the server has told them again";
}

TEST_F(WorldMapTest, ALayoutsOwnMapListsItsPlaces) {
    const Ref<UICon_WorldMap> map = OpenInTown();
    const Ref<SceneObject> own = SceneObject::Create("Own", &map->LocalContainer->Object());
    // The layout brings its own icons, one of them for a place on the other map.
    for (const int place : {Town, Woods, Far}) {
        const Ref<SceneObject> icon = Templates::Make("LocalMapShortcutIcon", own);
        icon->GetComponent<LocalMapShortcutIcon>()->WarpInfoID = place;
        // Town and Far become favourites and Woods doesn't, which is what keeps Woods out of the
        // list below.
        TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo[place]->iWarp_Favorites = place != Woods;
    }
    // No layout is set yet, so this call must not empty the list.
    map->SetListType_Area();
    EXPECT_GT(map->WarpListItem_.Count(), 0) << "without such a map the list stays";
    map->prefab_LocalMap = own;
    map->SetListType_Area();
    ASSERT_EQ(map->WarpListItem_.Count(), 2);
    // Far is listed here although its row names another map: the icons of the layout decide.
    EXPECT_EQ(map->WarpListItem_[1]->warpListItem->Text_Name->GetText(), "Far");
    map->ClickShortcutIcon(Far);
    EXPECT_EQ(map->WarpIndex, Far);

    const auto icon = own->GetComponentInChildren<LocalMapShortcutIcon>();
    // The group is added before the fading starts, so that its alpha can be read on the way.
    const Ref<CanvasGroup> look = icon->Object().AddComponent<CanvasGroup>();
    icon->OpenAnim_Cor(false);
    // A quarter of a second is about half of the fading. The 30 frames after it bring the time to
    // 0.55 seconds, past the end.
    App::RunFrames(25, 0.01);
    EXPECT_NEAR(look->Alpha(), 0.5f, 0.1f);
    App::RunFrames(30, 0.01);
    EXPECT_FALSE(icon->Object().ActiveSelf());
    icon->Object().SetActive(true);
    // The fading left the icon transparent, so switching it on must also restore its alpha.
    EXPECT_EQ(look->Alpha(), 1) << "it can be seen again";
}

TEST_F(WorldMapTest, PlacesOfTheOlderMapCanBeChosen) {
    PackWriter writer;
    // A pack with nothing but a picture for map 202, whose single button has a text of its own.
    writer.Add("LocalMap_0202", ObjectTemplate::PackType,
               "LocalMap_0202 size=2048,1024\n  button name=Ford size=200,80 text=\"여울\"\n");
    const ChangedForNow packs(DataHolder::Instance().AssetBundle_Prefabs, ContentPack::OpenBytes(writer.Bytes()));
    Game().mapManage->mapInfoDic.Set(OtherMap, MakeSmallMap());
    // The number is set by hand, so that it agrees with the picture LocalMap_0202.
    Game().mapManage->mapInfoDic[OtherMap]->Index = OtherMap;
    const auto older = Templates::Make<WorldMpaUIContainer>("WorldMpaUIContainer", manager->UIParent[0]);
    older->Open();
    // Nothing has been chosen yet, so no name is shown.
    EXPECT_FALSE(older->Text_ShortcutName->Object().ActiveInHierarchy());
    // Counted from 0, so 1 is the second name on the map.
    older->ClickShortcutIcon(1);
    EXPECT_EQ(older->Text_ShortcutName->GetText(), "Woods");
    // There is one marker for all places. It is hung below the chosen name and so moves with it.
    EXPECT_EQ(older->Image_Shortcut->Parent(), Ref<SceneObject>(&older->Place_Name[1]->Object()));
    older->ClickLocalIcon(OtherMap);
    // The marked name belongs to the map just left, so the marker is hidden until something is
    // chosen here.
    EXPECT_FALSE(older->Image_Shortcut->ActiveSelf());
    older->Object().FindBelow("Ford")->GetComponent<Button>()->Click();
    // The name comes from the text on the button, not from the button's own name.
    EXPECT_EQ(older->Text_ShortcutName->GetText(), "여울");
}

TEST_F(WorldMapTest, TheOlderWorldMapLeavesOutRowsOfInnerMaps) {
    const auto older = Templates::Make<WorldMpaUIContainer>("WorldMpaUIContainer", manager->UIParent[0]);
    // The member has number 1, so his mark is the one at place 0.
    Join(2, 1, 10, 4);
    older->Open();
    older->ClickZoom(); // the map begins with the whole region
    // An inner map takes 512 x 256 of the picture's 2048 x 1024. A row that is left out makes the picture smaller by
    // half of that, and one at the lower corner moves it aside by a quarter.
    const struct {
        const char* Shape; // the rows that are left out at the lower, left, upper and right corner
        Vector2 Size, Place;
    } cases[] = {{"[1, 0, 0, 0]", {2048, 896}, {128, 0}}, {"[0, 1, 0, 1]", {1536, 1024}, {0, 0}}};
    // First case: half of 256 off 1024 leaves 896, and a quarter of 512 moves the map by 128.
    // Second case: left and right each take half of 512, so 2048 becomes 1536, and as both sides
    // lose the same, nothing moves.
    for (const auto& one : cases) {
        // Doubled braces stand for single ones in the format, which gives {"MapShape": [1, 0, 0,
        // 0]} for the first case.
        Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap(fmt::format("{{\"MapShape\": {}}}", one.Shape)));
        // The shape is read on opening, so the map is opened again for each case.
        older->Open();
        EXPECT_EQ(older->LocalContainer->MeasuredSize(), one.Size);
        EXPECT_EQ(older->LocalContainer->Object().FindChild("LocalMap_0101")->Rectangle()->AnchoredPosition(),
                  one.Place);
        // The mark's place is the same for both shapes: leaving out rows must not shift it.
        EXPECT_EQ(older->Image_PartyMemberPoint[0]->AnchoredPosition(), OlderMaps::PlaceOf(10, 4));
    }
    older->ClickZoom();
    EXPECT_EQ(older->Image_MyPoint->Object().LocalScale().X, 4) << "marks stay large on the small picture of all";

    Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    // The news of the own tile finds the older map through this reference, so it is set before the
    // news is fired.
    Game().PlayUIManager_->WorldMpaUIContainer_ = older;
    me->finaltilexy = {30, 20, 0};
    FieldNews::OwnTileChanged.Fire(me->finaltilexy);
    EXPECT_EQ(older->Image_MyPoint->AnchoredPosition(), OlderMaps::PlaceOf(30, 20)) << "he has walked on";
}
