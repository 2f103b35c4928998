// The base of tests of the window in which things are enhanced, forged and engraved.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/enhancement/UICon_Upgrade.h"

class EnhancementFixture : public ItemsFixture {
protected:
    using Kind = enum_UICon;
    using Item = std::shared_ptr<ItemLiveData_New>;
    using Tab = UICon_Upgrade_MainTab;
    static constexpr int UsualSteps = 1;    // the number of the steps that take UpgradeStone, in the tables of steps
    static constexpr int CraftStone = 3941; // for cuffs, and for things that have no rank

    void SetUp() override {
        ItemsFixture::SetUp();
        Game().money = 100'000;
        ShowToasts();
    }
    // Opens the panel in which this item can be used; 0 for no item.
    void Open(uint64_t unique) {
        manager->UIOpen_Upgrade(unique);
        App::RunFrames(4);
        window = manager->Find<UICon_Upgrade>(Kind::UICon_Upgrade);
        ASSERT_TRUE(window);
        Sent().Clear();
    }
    void Open(Tab tab) {
        ASSERT_NO_FATAL_FAILURE(Open(0));
        window->ClickMainTap(tab);
        Sent().Clear();
    }

    Ref<UICon_Upgrade> window;
};
