// The window where the player chooses keys, how the controls show them, and what the keys do.
#include "ui/items/ItemsFixture.h"

#include "engine/Preferences.h"
#include "engine/draw/KeyCode.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "game/player/PlayData.h"
#include "protocol/Login.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/settings/keys/KeySetting_Elem.h"
#include "ui/settings/keys/ListenKeyUICon.h"
#include "ui/settings/keys/UICon_KeySetting.h"
#include "ui/tutorial/TutorialInfo.h"

namespace {
// Opens the key window above the main screen and turns to its list of keys. Choose goes the
// player's way of listening, pressing and applying, which changes only the window; Stored shows
// what has reached the game's data, so tests can tell a choice from a saved one.
class KeySettingTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        screen = BringMainScreen();
        App::RunFrames(2);
        manager->UIOpen(enum_UICon::UICon_KeySetting);
        App::RunFrames(2);
        window = manager->Find<UICon_KeySetting>(enum_UICon::UICon_KeySetting);
        window->ClickMainTab(UICon_KeySetting::KeyList);
        Pass(1, 0.1);
    }
    // Gives null for a shortcut the list doesn't have. The tests use the result unchecked, so they
    // may ask only for listed ones.
    Ref<List_KeySetting_Elem> Row(SHORTCUT_KEY shortcut) {
        for (const auto& row : window->KeySettingContent->GetComponentsInChildren<List_KeySetting_Elem>())
            if (row->ShortcutKey == shortcut) return row;
        return nullptr;
    }
    void Choose(SHORTCUT_KEY shortcut, KeyCode key) {
        Row(shortcut)->OnListenKeyButtonClicked();
        Input::Key(key);
        // The window needs frames to notice the key; applying at once would come before it has
        // heard anything.
        App::RunFrames(3);
        window->ListenKeyUICon_->OnApplyButtonClicked();
    }
    int16_t Stored(SHORTCUT_KEY shortcut) {
        return Game()._PlayData->_Shortcuts.ShortCutKeys[static_cast<int>(shortcut)];
    }

    Ref<BaseScreenUI> screen;
    Ref<UICon_KeySetting> window;
};
} // namespace

TEST_F(KeySettingTest, AKeyBelongsToOneShortcutAndIsSaved) {
    using enum SHORTCUT_KEY;
    EXPECT_EQ(Row(INVENTORY)->KeyStr, "I") << "the table's keys hold until the player has chosen";
    Row(INVENTORY)->OnListenKeyButtonClicked();
    Input::Key(KeyCode::Backspace);
    App::RunFrames(2);
    EXPECT_NE(window->ListenKeyUICon_->_feedbackText->GetText().find("사용할 수 없는 키"), std::string::npos);
    // M belongs to the map. The window warns but still lets the player apply it, and then the map
    // loses the key, since two shortcuts can't share one.
    Input::Key(KeyCode::M);
    App::RunFrames(3);
    EXPECT_EQ(window->ListenKeyUICon_->_warnText->GetText(), "\"지도\"에서 이미 사용 중인 키입니다.");
    window->ListenKeyUICon_->OnApplyButtonClicked();
    EXPECT_EQ(Row(INVENTORY)->KeyStr, "M");
    EXPECT_EQ(Row(WORLDMAP)->KeyStr, "");
    EXPECT_EQ(Stored(INVENTORY), 'i') << "not saved yet";
    window->OnKeySettingSaveButtonClicked();
    EXPECT_EQ(Stored(INVENTORY), 'm');
    EXPECT_EQ(Stored(WORLDMAP), 0);
    // With everything saved the button takes no more touches.
    EXPECT_FALSE(window->KeySettingSaveButton->GetComponent<Image>()->TakesTouches);

    // Another shortcut uses the usual key now, so the window asks before it resets this one.
    Choose(WORLDMAP, KeyCode::I);
    Row(INVENTORY)->OnInitButtonClicked();
    App::RunFrames(3);
    EXPECT_EQ(Row(INVENTORY)->KeyStr, "M");
    Row(INVENTORY)->OnConfirmRecieve(true);
    EXPECT_EQ(Row(INVENTORY)->KeyStr, "I");
    EXPECT_EQ(Row(WORLDMAP)->KeyStr, "");
}

TEST_F(KeySettingTest, EachShortcutInTheListKeepsItsKeyForTheNextStart) {
    Choose(SHORTCUT_KEY::ATTACK, KeyCode::X);
    window->OnKeySettingSaveButtonClicked();
    // A key is filed under the shortcut's number, so renumbering the shortcuts would hand stored
    // keys to the wrong ones.
    const auto keptAt = [](SHORTCUT_KEY shortcut) {
        return Shortcuts::PREFIX + std::to_string(static_cast<int>(shortcut));
    };
    EXPECT_EQ(Preferences().GetInt(keptAt(SHORTCUT_KEY::ATTACK)), 'x');
    EXPECT_FALSE(Preferences().Has(keptAt(SHORTCUT_KEY::EMPTY_DOWN_KEY2))) << "a later shortcut may get this number";
    Preferences().Detach(); // the next test begins with the usual keys
}

TEST_F(KeySettingTest, TheTutorialNamesThePlayersOwnKey) {
    Choose(SHORTCUT_KEY::ATTACK, KeyCode::X);
    window->OnKeySettingSaveButtonClicked();
    const Ref<TutorialInfo> step = SceneObject::Create("Step")->AddComponent<TutorialInfo>();
    // Only the mark in angle brackets is replaced, by the key as a capital letter; the signs
    // around it stay.
    step->Talk = "#<ATTACK_KEY>^";
    EXPECT_EQ(step->JobTypeTalk(), "#X^");
    Preferences().Detach(); // the next test begins with the usual keys
}

TEST_F(KeySettingTest, KeysDoWhatTheButtonsDoAndStandBesideThem) {
    window->Close();
    App::RunFrames(2);
    // Clears what opening and closing the window may have sent, so that only the key's own packet
    // counts.
    Sent().Clear();
    // The same object is named when hiding and when showing again, so the second call withdraws
    // exactly this reason.
    manager->UIInvisibleInut(&window->Object()); // as when somebody talks to the player
    Input::Key(KeyCode::L);
    App::RunFrames(3);
    EXPECT_TRUE(Sent().Empty()) << "the button can't be pressed either";
    manager->UIInvisibleRemove(&window->Object());
    Input::Key(KeyCode::L);
    App::RunFrames(3);
    Sent<CP_UI_OPEN>();
    EXPECT_TRUE(screen->KeyGuide->Object().ActiveSelf());
    // Once switched off, the guide must stay hidden even when it is told to open.
    screen->KeyGuide->SetKeyGuideEnable(false);
    screen->KeyGuide->Open();
    EXPECT_FALSE(screen->KeyGuide->Object().ActiveSelf());
}
