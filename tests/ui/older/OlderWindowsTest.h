// The base of tests of the older windows. They are all there, and the tables are those of the project. Tests that need
// a bag take OlderItemsFixture, and those that need the main screen behind the windows OlderScreenTest.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "protocol/PackedDetails.h"
#include "protocol/Structures.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"

class OlderWindowsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().PlayUIManager_ = root = Templates::Make<PlayUIManager>("PlayUI", canvas);
        App::RunFrames(2);
        Sent().Clear();
    }
    template <typename Window>
    Window& Show(const Ref<Window>& window) {
        window->Object().SetActive(true);
        return *window;
    }
    // Presses a part. Before that, all requests count as answered, so that the press isn't blocked.
    bool Press(const Ref<SceneObject>& object) {
        Requests::EndAll(RequestEnd::Answered);
        App::RunFrame(0);
        return Tap(object);
    }
    // Presses yes in the older dialog, which must be open by now.
    void Confirm() {
        App::RunFrames(2);
        ASSERT_TRUE(IsShown(root->ConfirmManager_));
        root->ConfirmManager_->ClickConfirm();
        App::RunFrames(2);
    }
    static ItemInfo_New Thing(int index, int count, int step = 0) {
        ItemInfo_New item(index, 0);
        item._ui32Count = count;
        item.dwDetailTwo = ItemDetail::Step.Of(step);
        item.i64unique = 900'000u + static_cast<uint64_t>(index);
        return item;
    }
    Ref<PlayUIManager> root;
};
