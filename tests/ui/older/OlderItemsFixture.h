// The base of tests of the older bag and the windows around it: OlderWindowsTest with a player who has a bag.
#pragma once

#include "ui/older/OlderWindowsTest.h"

#include "game/records/QuestRecords.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/OlderStory.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/InvenUIContainer.h"

class OlderItemsFixture : public OlderWindowsTest {
protected:
    void SetUp() override {
        OlderWindowsTest::SetUp();
        // Things are worn and used by way of the main screen. Its parts aren't needed, nor is the older one.
        manager->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
        root->MainUIContainer_ = nullptr;
        Game().inventoryCnt = 20;
        Game().inventoryLimitWeight = 1000;
        Game().mainQuest->iQuestIndex = ToInt(OlderStory::Mainland); // from there on, nothing is closed
        Game().equipedSet_New.Ensure(0);
    }
    Ref<InvenUIContainer> OpenBag() {
        const Ref<InvenUIContainer>& bag = root->InvenUIContainer_;
        Show(bag).Open();
        App::RunFrames(3);
        return bag;
    }
};
