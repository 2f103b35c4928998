// The base of tests of the older bag and the windows around it.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Quests.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/InvenUIContainer.h"

class OlderItemsFixture : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::SWORDMAN;
        manager->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
        Game().inventoryCnt = 20;
        Game().inventoryLimitWeight = 1000;
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = 30;
        Game().equipedSet_New.Ensure(0);
        windows = Game().PlayUIManager_ = Templates::Make<PlayUIManager>("PlayUI", canvas);
        Game().PlayUIManager_->MainUIContainer_ = nullptr; // these tests don't need the main screen
        App::RunFrames(2);
    }
    void TearDown() override {
        Game().PlayUIManager_ = nullptr;
        ItemsFixture::TearDown();
    }
    Ref<InvenUIContainer> OpenBag() {
        const auto& bag = windows->InvenUIContainer_;
        bag->Object().SetActive(true);
        bag->Open();
        App::RunFrames(3);
        return bag;
    }
    bool Press(const Ref<InvenListItem>& cell) { return Tap(&cell->Object()); }
    void Answer(bool yes) {
        App::RunFrames(2);
        ASSERT_TRUE(IsShown(windows->ConfirmManager_));
        if (yes)
            windows->ConfirmManager_->ClickConfirm();
        else
            windows->ConfirmManager_->ClickCancel();
        App::RunFrames(2);
    }

    Ref<PlayUIManager> windows;
};
