// The window for rewards. Several rewards come one after the other, and a reward that can be worn stays until the
// player has seen it.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
using Kind = enum_UICon;

class RewardWindowTest : public ItemsFixture {};
} // namespace

TEST_F(RewardWindowTest, RewardsThatHaveWaitedComeOneByOne) {
    const char* const titles[]{"첫째", "둘째"};
    for (const char* title : titles) manager->_List_RewardData.Add({._strMainTitle = title});
    manager->RewardDelaySaveCall();
    for (const char* title : titles) {
        const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        ASSERT_TRUE(popup && IsShown(popup));
        EXPECT_EQ(popup->Text_MainTitle->GetText(), title);
        popup->Close();
        App::RunFrames(2);
    }
}

TEST_F(RewardWindowTest, AllRewardsCloseAfterFiveSeconds) {
    for (const int item : {Potion, Sword}) {
        manager->ConfirmWin_Reward_BossRaid({._strMainTitle = "보상", .Things = {item, 1}});
        const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        EXPECT_EQ(popup->ItemIcon[0]->UpOrCnt, item == Potion ? 1 : 0) << "a single sword isn't enhanced";
        Pass(4, 0.1);
        EXPECT_TRUE(IsShown(popup));
        Pass(2, 0.1);
        EXPECT_FALSE(IsShown(popup));
    }
}

// When a player leaves a raid at once, he sees its reward when he has arrived.
TEST_F(RewardWindowTest, NothingClosesBehindTheLoadingScreen) {
    const auto loading = Templates::Make<LoadingUIManager>("LoadingUIManager", canvas);
    loading->SetRandomPrefab(true);
    manager->ConfirmWin_Reward_BossRaid({._strMainTitle = "보상", .Things = {Potion, 1}});
    const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
    for (const bool isCovered : {true, false}) {
        loading->ProgressBg->SetActive(isCovered);
        Pass(15, 0.1);
        EXPECT_EQ(IsShown(popup), isCovered);
    }
    LoadingUIManager::instance = nullptr;
}
