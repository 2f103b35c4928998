// Three things are made into a better one.
#include "ui/enhancement/EnhancementFixture.h"

#include "engine/ui/Dropdown.h"
#include "game/News.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/ListItem_TranscendenceItem.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_TranscendenceItem.h"
#include "ui/framework/InfinitScroll.h"

namespace {
class TranscendenceTest : public EnhancementFixture {
protected:
    // The recipe that makes a better sword of three swords. Two of them are used up, and must have three steps.
    static const _TextData_TranscendenceItemInfo& OfSwords() {
        for (const auto& [index, recipe] :
             TextDataHolder::GetTextData_TranscendenceItemInfo().m_dicTranscendenceItemInfo)
            if (recipe->iMainItemIndex == Sword) return *recipe;
        throw std::runtime_error("no way to a better sword");
    }
    // Opens the window with all in the bag that a better sword takes.
    void OpenBench() {
        for (const int step : {3, 3, 5}) swords.Add(Own(Sword, step));
        OwnSome(KnownItem::TranscendenceStone, 5);
        recipes = WindowFixture::Open<UICon_TranscendenceItem>(Kind::UICon_TranscendenceItem);
        ASSERT_TRUE(recipes);
        bench = recipes->_TranscendenceItemCon;
    }
    void ChooseSwords() {
        for (int i = 0; i < swords.Count(); ++i) bench->_TranscendenceMaterialItemCon[i]->SelectItemUnique(swords[i]);
    }
    // Starts, and waits until the server must have been asked.
    void Make() {
        bench->ClickTranscendenceButton();
        Pass(TranscendenceItemCon::BarSeconds + Moment);
    }

    static constexpr double Moment = 0.3;
    List<Item> swords;
    Ref<UICon_TranscendenceItem> recipes;
    Ref<TranscendenceItemCon> bench;
};
} // namespace

TEST_F(TranscendenceTest, ATranscendenceTakesOnlyWhatIsFree) {
    const Item main = Own(Sword, 1), given = Own(Sword, 3), worn = Own(Sword, 3);
    const auto& recipe = OfSwords();
    OwnSome(KnownItem::TranscendenceStone, 5);
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    EXPECT_FALSE(Transcendence::Makeable(recipe));
    const Item other = Own(Sword, 5);
    EXPECT_TRUE(Transcendence::Makeable(recipe)); // the main item may have fewer steps
    main->reinforcement = 3;
    EXPECT_TRUE(Transcendence::Makeable(recipe)); // now each of the three could take any of the places
    other->itemLock = ItemLock::Lock;
    EXPECT_FALSE(Transcendence::Makeable(recipe));
}

TEST_F(TranscendenceTest, ARecipeIsDarkAsSoonAsItCantBeMade) {
    ASSERT_NO_FATAL_FAILURE(OpenBench());
    const auto row = recipes->infinitScroll->list_ListItem[0].As<ListItem_TranscendenceItem>();
    EXPECT_FALSE(IsShown(row->_Image_Filter));
    swords[0]->itemLock = ItemLock::Lock;
    News::Tell(Refresh::Items);
    EXPECT_TRUE(IsShown(row->_Image_Filter));
}

TEST_F(TranscendenceTest, ATranscendenceIsAskedForUnlessItIsCalledOff) {
    ASSERT_NO_FATAL_FAILURE(OpenBench());
    EXPECT_EQ(bench->_TranscendenceItemInfo, &OfSwords()); // a recipe that can be made now comes first
    Make();
    EXPECT_TRUE(Sent().Empty()) << "nothing is chosen";
    ChooseSwords();
    bench->ClickTranscendenceButton();
    Pass(TranscendenceItemCon::BarSeconds / 2);
    bench->ClickTranscendenceCancel();
    Pass(TranscendenceItemCon::BarSeconds);
    EXPECT_TRUE(Sent().Empty());
    Make();
    EXPECT_EQ(Sent<CP_UPGRADE_ITEM>()._i64SubItemUnique[1], static_cast<int64_t>(swords[2]->unique));
}

TEST_F(TranscendenceTest, WhatWasMadeIsShown) {
    ASSERT_NO_FATAL_FAILURE(OpenBench());
    ChooseSwords();
    Make();
    SP_UPGRADE_ITEM answer;
    answer._i64ResultItemUnique = static_cast<int64_t>(Own(BetterSword, 3)->unique);
    Arrives(answer);
    Pass(TranscendenceItemCon::EffectSeconds + Moment);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_ConfirmWin_TranscendenceResult));
    EXPECT_EQ(bench->_TranscendenceMaterialItemCon[0]->_ItemUnique, 0u);
}

TEST_F(TranscendenceTest, WhatEveryClassWearsIsListedForEachClass) {
    constexpr int Armour = 1; // one of the main tabs
    ASSERT_NO_FATAL_FAILURE(OpenBench());
    recipes->ClickMainTab(Armour);
    recipes->_JobDropBox->SetValue(ToInt(PCJob::Archer));
    recipes->UpdateSubTab();
    EXPECT_TRUE(IsShown(bench));
}
