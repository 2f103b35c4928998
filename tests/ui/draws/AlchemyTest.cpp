// The goblin jar: the player fills it, closes it, and lets it work.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/world/AnimationTable.h"
#include "game/News.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/BagActions.h"
#include "tables/ResultCodes.h"
#include "ui/draws/UICon_Alchemy.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"

namespace {
constexpr int Lid = KnownItem::JarLid;
constexpr int Cuff = 1181, Fan = 1032; // of the first and of the second rank

// The jar is led through its stages by requests and answers: Look when the window opens, Close
// when the player seals it with a lid, Run when it has worked. Open plays the first of these and
// sets the window that PutIn, Listed and the tests use, so it has to come before them. Items are
// owned before that, PutIn taps them from the list into the jar, and Answer brings what the server
// says, with five outcomes once the jar is closed.
class AlchemyTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        AnimationTable::ReadFolder();
        // The jar's art is packed in memory from its template. The pack is held by DataHolder's
        // one instance, which outlives the test, so TearDown has to take it out again.
        PackWriter art;
        art.Add("UI_Goblin_jar", ObjectTemplate::PackType,
                *Files::Read("content/packs/spine_prefab/UI_Goblin_jar.template"));
        DataHolder::Instance().AssetBundle_Prefab_Spine = ContentPack::OpenBytes(art.Bytes());
    }
    void TearDown() override {
        DataHolder::Instance().AssetBundle_Prefab_Spine = nullptr;
        ItemsFixture::TearDown();
    }
    void Open() {
        manager->UIOpen(enum_UICon::UICon_Alchemy);
        App::RunFrames(8);
        EXPECT_EQ(Sent<CP_ALCHEMY_ITEM>().i32RequestType, JarAction::Look);
        // Five zeros for outcomes stand for a jar that hasn't been closed yet, so the player can
        // fill it.
        Answer(JarAction::Look, {});
        window = manager->Find<UICon_Alchemy>(enum_UICon::UICon_Alchemy);
        // A failed ASSERT leaves only this method; the test that called it goes on.
        ASSERT_TRUE(window->Object().ActiveSelf());
    }
    void Answer(int request, std::array<int, 5> outcomes, int result = 0) {
        auto answer = std::make_unique<SP_ALCHEMY_ITEM_LIST>();
        answer->i32RequestType = request;
        answer->i32Result = result;
        for (int i = 0; i < 5; ++i) answer->i32ItemList[i] = outcomes[static_cast<size_t>(i)];
        Arrives(*answer);
        Pass(1);
    }
    // Gives the items in the order of the rows. A row counts only if it has an item and can be
    // seen, so hidden rows of the scrolling list don't add anything.
    List<int> Listed() const {
        List<int> indexes;
        for (const auto& row : window->_InfinitScroll->list_ListItem)
            if (const auto& item = row.As<ListItem_AlchemyList>()->_ItemIcon->LiveData;
                item && row->Object().ActiveInHierarchy())
                indexes.Add(item->index);
        return indexes;
    }
    // Presses the first square of the list that has this item.
    void PutIn(int index) {
        // One call moves one item, so several of a kind need as many calls. It returns right after
        // the tap, since the list may change under the loop once an item has left it.
        for (const auto& row : window->_InfinitScroll->list_ListItem) {
            const auto& item = row.As<ListItem_AlchemyList>()->_ItemIcon->LiveData;
            if (!item || item->index != index) continue;
            ASSERT_TRUE(Tap(&row->Object()));
            return;
        }
        FAIL() << index << " isn't listed";
    }
    bool IsOpen(enum_UICon kind) { return manager->CheckUIActive(kind); }

    Ref<UICon_Alchemy> window;
};
} // namespace

TEST_F(AlchemyTest, ListsWhatCanGoInTheBestFirst) {
    Own(Sword);
    Own(MailCoat);
    Own(Cuff);
    Own(Hide);
    // The four jackets are kept out for one reason each: locked, running out, damaged or worn. The
    // hide isn't listed either, so three of the eight things remain.
    Own(QuiltedJacket)->itemLock = ItemLock::Lock;
    Own(QuiltedJacket)->delTimeStemp = 5;
    Own(QuiltedJacket)->bDamage = true;
    Wear(Own(QuiltedJacket), ItemEquipPos_New::ITEM_POS_TOP);
    Open();
    constexpr int RankOfSword = 2; // each rank has a tab
    EXPECT_EQ(Listed(), (List<int>{MailCoat, Sword, Cuff}));
    window->ClickTabButton(RankOfSword);
    App::RunFrame(0);
    EXPECT_EQ(Listed(), List<int>{Sword});
}

TEST_F(AlchemyTest, AVisitToTheShopLeavesTheJarAsItWas) {
    Own(MailCoat);
    // The number is noted while the sword is still owned, so that it can be removed later, as if
    // sold during the visit to the shop.
    const uint64_t sold = Own(Sword)->unique;
    Open();
    for (int index : {Sword, MailCoat}) PutIn(index);
    window->ClickAlchemyCashShopOpen();
    Game().inventoryItems_New.Remove(sold);
    App::RunFrames(8);
    // Open expects the request to look into the jar, so earlier packets are dropped first.
    Sent().Clear();
    Open();
    // The sword went in first and the coat second. With the sword gone the coat moves up to the
    // first place, and the list is empty because the only thing left is in the jar.
    const auto& first = window->ListItem_AlchemyMatter[0]->_ItemIcon->LiveData;
    EXPECT_TRUE(first && first->index == MailCoat);
    EXPECT_FALSE(window->ListItem_AlchemyMatter[1]->_ItemIcon->LiveData);
    EXPECT_TRUE(Listed().Empty());
}

TEST_F(AlchemyTest, BoundLidsCountWithTheOthers) {
    OwnSome(Lid, 3);
    OwnSome(Lid, 2)->boundType = true;
    Open();
    EXPECT_TRUE(Contains(window->Text_Confirm->GetText(), "5")) << window->Text_Confirm->GetText();
    // The label isn't counted anew until the news of changed items is told: 3 and 2 make 5, and 2
    // more make 7.
    OwnSome(Lid, 2);
    News::Tell(Refresh::Items);
    EXPECT_TRUE(Contains(window->Text_Confirm->GetText(), "7")) << window->Text_Confirm->GetText();
}

TEST_F(AlchemyTest, MakesOneThingOfFive) {
    // Cuffs are of grade 1, the sword and the jacket of grade 2, the coat of grade 3.
    for (int index : {QuiltedJacket, Sword, MailCoat, Cuff, Cuff, Cuff, Cuff}) Own(index);
    // The locked lid is owned first, so taking simply the first lid found would send the wrong
    // number when the jar is closed.
    OwnSome(Lid, 1)->itemLock = ItemLock::Lock; // the server takes no locked one
    const uint64_t lid = OwnSome(Lid, 3)->unique;
    Open();
    // Two cuffs fill the places that are left for grade 1: five, less two for grade 2 and one for
    // grade 3. The third brings up a message and stays in the list.
    for (int i = 0; i < 2; ++i) PutIn(Cuff);
    EXPECT_FALSE(IsOpen(enum_UICon::UICon_Confirm_Type1));
    PutIn(Cuff);
    Agree(); // refused: of its five places two are for things of grade 2 and one for grade 3
    EXPECT_EQ(Listed(), (List<int>{MailCoat, QuiltedJacket, Sword, Cuff, Cuff}));
    ASSERT_TRUE(Tap(&window->ListItem_AlchemyMatter[0]->Object())) << "out again";
    // Seven things are owned and one is left in the jar, so six are listed. The four put in next
    // make it five, one of grade 3 and two each of grades 2 and 1.
    EXPECT_EQ(Listed().Count(), 6);
    for (int index : {MailCoat, QuiltedJacket, Sword, Cuff}) PutIn(index);
    ASSERT_TRUE(window->GetMatterItemCheck());
    Pass(1);
    EXPECT_EQ(window->_Text_CurScore->GetText(), "현재 점수: 250");

    ASSERT_TRUE(Tap(&window->Button_Confirm->Object()));
    Agree();
    const auto closing = Sent<CP_ALCHEMY_ITEM>();
    EXPECT_EQ(closing.i32RequestType, JarAction::Close);
    EXPECT_EQ(closing.i64UseItemUnique, lid);
    Answer(JarAction::Close, {}, ENUM_ALL_ERROR_ALCHEMY_LIST_ITEM_NOT_ENOUGHT);
    EXPECT_TRUE(window->Button_Confirm->Object().ActiveSelf()) << "refused: the jar is still open";
    Answer(JarAction::Close, {Sword, HornBow, Fan, BetterSword, BlackHornBow});
    EXPECT_TRUE(window->Button_Reset->Object().ActiveSelf());
    EXPECT_EQ(window->ListItem_AlchemyExpectation[0]->_Text_Prop->GetText(), "26.7%");
    EXPECT_TRUE(window->ListItem_AlchemyExpectation[0]->_Text_Prop->Object().ActiveInHierarchy());
    EXPECT_EQ(window->ListItem_AlchemyExpectation[4]->_Text_Prop->GetText(), "10.0%");
    ASSERT_TRUE(Tap(&window->ListItem_AlchemyMatter[0]->Object()));
    EXPECT_TRUE(window->GetMatterItemCheck()) << "nothing comes out of a closed jar";

    ASSERT_TRUE(Tap(&window->Button_Alchemy->Object()));
    Agree(enum_UICon::UICon_Confirm_Check);
    EXPECT_TRUE(Sent().Empty()) << "the jar works first";
    // The request to run isn't sent on agreeing but after the jar's show, so time has to pass
    // before it is looked for.
    Pass(4);
    EXPECT_EQ(Sent<CP_ALCHEMY_ITEM>().i32RequestType, JarAction::Run);
}

TEST_F(AlchemyTest, WhoLeavesAWorkingJarCanUseItLater) {
    for (int index : {MailCoat, QuiltedJacket, Sword, Cuff, Cuff}) Own(index);
    OwnSome(Lid, 3);
    Open();
    for (int index : {MailCoat, QuiltedJacket, Sword, Cuff, Cuff}) PutIn(index);
    Pass(1);
    ASSERT_TRUE(Tap(&window->Button_Confirm->Object()));
    Agree();
    Answer(JarAction::Close, {Sword, HornBow, Fan, BetterSword, BlackHornBow});
    ASSERT_TRUE(Tap(&window->Button_Alchemy->Object()));
    Agree(enum_UICon::UICon_Confirm_Check);
    ASSERT_TRUE(window->_Image_Lock->ActiveSelf());
    // The window is closed while the jar is still at work and the screen is locked. The lock must
    // not last until the next visit, or the player couldn't touch the jar any more.
    window->Close();
    App::RunFrames(3);
    Sent().Clear();
    Open();
    EXPECT_FALSE(window->_Image_Lock->ActiveSelf());
}
