// The base of tests of older windows that need the main screen. All older windows lie over it, and the tables are those
// of the project. Other tests take OlderWindowsTest, which begins sooner.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ClassInfo.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "map/MapManage.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderStory.h"
#include "ui/older/PlayUIManager.h"

class OlderScreenTest : public ItemsFixture {
protected:
    // Quests of the story: with the second one the player reaches the mainland, and more windows open.
    static constexpr int Mainland = ToInt(OlderStory::Mainland), LastOfIsland = Mainland - 1;
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().mapManage = Game().Object().AddComponent<MapManage>();
        Game().mainQuest = std::make_shared<QuestData_Main>();
        BringMainScreen();
        const Ref<SceneObject> play = Templates::Make("PlayUI", canvas);
        Game().PlayUIManager_ = root = play->GetComponent<PlayUIManager>();
        play->SetAsLastSibling();
        App::RunFrames(2);
        Sent().Clear();
    }
    // Opens one of the older windows, and closes the others. Each of them stands in a field with the name of its class.
    // action: what opens it, since some have another name for that, such as ChatOpen
    template <typename Window>
    Window& Show(const Ref<Window>& window, const char* action = "Open") {
        root->AllUIOff();
        root->ShowWindow(std::string(ClassInfo::Of(*window).Name) + "_", action);
        App::RunFrames(3);
        return *window;
    }
    // Closes the question of the older dialog, and returns its text. It is empty when there was none.
    std::string TakeQuestion() {
        ConfirmManager& dialog = *root->ConfirmManager_;
        if (!dialog.Object().ActiveSelf()) return "";
        dialog.Object().SetActive(false);
        return dialog.Text_Content->GetText();
    }
    Ref<PlayUIManager> root;
};
