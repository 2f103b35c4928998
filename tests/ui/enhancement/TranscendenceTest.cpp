// Three things are made into a better one.
#include "ui/enhancement/EnhancementFixture.h"

#include "engine/ui/Dropdown.h"
#include "protocol/Items.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_TranscendenceItem.h"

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
};
} // namespace

TEST_F(TranscendenceTest, ATranscendenceTakesOnlyWhatIsFree) {
    const Item main = Own(Sword, 1), given = Own(Sword, 3), worn = Own(Sword, 3);
    const auto& recipe = OfSwords();
    Own(TranscendenceStone, 0, 5);
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    EXPECT_FALSE(Transcendence::Makeable(recipe));
    const Item other = Own(Sword, 5);
    EXPECT_TRUE(Transcendence::Makeable(recipe)); // the main item may have fewer steps
    main->reinforcement = 3;
    EXPECT_TRUE(Transcendence::Makeable(recipe)); // now each of the three could take any of the places
    other->itemLock = ItemLock::Lock;
    EXPECT_FALSE(Transcendence::Makeable(recipe));
}

TEST_F(TranscendenceTest, ATranscendenceIsAskedForUnlessItIsCalledOff) {
    const Item main = Own(Sword, 3), given = Own(Sword, 3), other = Own(Sword, 5);
    const auto& recipe = OfSwords();
    Own(TranscendenceStone, 0, 5);
    auto transcendence = WindowFixture::Open<UICon_TranscendenceItem>(Kind::UICon_TranscendenceItem);
    ASSERT_TRUE(transcendence);
    Ref<TranscendenceItemCon> bench = transcendence->_TranscendenceItemCon;
    EXPECT_EQ(bench->_TranscendenceItemInfo, &recipe); // a recipe that can be made now comes first
    bench->ClickTranscendenceButton();
    App::RunFrames(200);
    EXPECT_TRUE(Sent().Empty());
    const Item chosen[] = {main, given, other};
    for (int i = 0; i < 3; ++i) bench->_TranscendenceMaterialItemCon[i]->SelectItemUnique(chosen[i]);
    bench->ClickTranscendenceButton();
    App::RunFrames(100);
    bench->ClickTranscendenceCancel();
    App::RunFrames(100);
    EXPECT_TRUE(Sent().Empty());
    bench->ClickTranscendenceButton();
    App::RunFrames(200);
    EXPECT_EQ(Sent<CP_UPGRADE_ITEM>()._i64SubItemUnique[1], static_cast<int64_t>(other->unique));

    SP_UPGRADE_ITEM answer;
    answer._i64ResultItemUnique = static_cast<int64_t>(Own(BetterSword, 3)->unique);
    Arrives(answer);
    App::RunFrames(100);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_ConfirmWin_TranscendenceResult));
    EXPECT_EQ(bench->_TranscendenceMaterialItemCon[0]->_ItemUnique, 0u);

    constexpr int Armour = 1; // one of the main tabs
    transcendence->ClickMainTab(Armour);
    transcendence->_JobDropBox->SetValue(ToInt(PCJob::Archer));
    transcendence->UpdateSubTab();
    EXPECT_TRUE(IsShown(transcendence->_TranscendenceItemCon)) << "every class wears it";
}
