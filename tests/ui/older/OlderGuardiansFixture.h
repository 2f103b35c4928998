// The base of tests of the older windows of divine beasts.
#pragma once

#include "ui/growth/GuardiansFixture.h"

#include "protocol/Growth.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"

// Builds just as much of the older interface as the windows of divine beasts need: the manager,
// the dialog for questions and the window itself. Tests hold beasts first and then call Open, and
// they read the list through Shown and RowOf.
class OlderGuardiansFixture : public GuardiansFixture {
protected:
    void SetUp() override {
        GuardiansFixture::SetUp();
        // The game gets the same manager as the tests, so code that goes through Game() finds
        // these windows.
        root = Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        // The dialog starts hidden, so a test can tell that a question has come by its being
        // shown.
        root->ConfirmManager_->Object().SetActive(false);
        root->SinSuUIContainer_ = window = Templates::Make<SinSuUIContainer>("SinSuUIContainer", canvas);
        Game().money = 1'000'000;
    }
    // With 0 the window chooses a beast by itself. The frames let the list settle before it is
    // read or tapped.
    void Open(int chosen = 0) {
        window->Object().SetActive(true);
        window->Open(chosen);
        App::RunFrames(2);
    }
    // The beasts of the list, in its order.
    std::vector<int> Shown() const {
        std::vector<int> shown;
        // The first row only serves to find the grid. The order comes from the grid's children, as
        // the array of rows need not follow what is seen.
        const Ref<SceneObject> grid = window->ListItem_SinSu[0]->Object().Parent();
        for (int i = 0; i < grid->ChildCount(); ++i)
            if (const auto row = grid->Child(i)->GetComponent<ListItem_SinSu>(); IsShown(row)) shown.push_back(row->ID);
        return shown;
    }
    ListItem_SinSu& RowOf(int guardian) const {
        for (const auto& row : window->ListItem_SinSu)
            if (row->ID == guardian) return *row;
        throw std::runtime_error("no row");
    }

    Ref<PlayUIManager> root;
    Ref<SinSuUIContainer> window;
};
