// The base of tests that need the game state: a fresh GameMain for each test, reached through Game().
#pragma once

#include "EngineTest.h"
#include "game/GameMain.h"

class GameTest : public EngineTest {
protected:
    void SetUp() override;
    void TearDown() override;

    // Reads tables of the content, such as {"ItemInfo", "NPCInfo"}.
    static void ReadTables(std::initializer_list<const char*> names);
    static void ReadAllTables();
    // The server has sent the player's settings: all are off.
    static void SettingsArrive();
    // The player has learned this skill.
    static std::shared_ptr<SkillData> Learn(int skill, int level = 1);
    // Switches the short messages on, as a setting does for the player.
    static void ShowToasts() { Game().bsystemmsg = true; }
    // The short messages on the screen.
    static List<std::string> Toasts();
    // Whether one of them has these words.
    static bool IsTold(const std::string& words);

    // Creates what shows the state of the connection: the cover over locked input, and the words below it. Without a
    // screen it does nothing.
    static void BringScreen();
    // What the player reads while the connection is sought; empty when it isn't.
    static std::string ReconnectingText();

private:
    static void BringWhatStandsAbove(); // defined in GameTest_Screen.cpp or Screenless.cpp
};
