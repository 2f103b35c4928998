// Functions that several of the older windows use.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/older/OlderStory.h"

class ConfirmManager;
class ConfirmManager2;
class Image;
class PC;
class SceneObject;
enum class PCJob : int32_t;

// --- Questions and messages
ConfirmManager& OlderDialog();        // shows the dialog, so that the caller can fill it
ConfirmManager2& LargerOlderDialog(); // the same for notices with a heading, quests, purchases and sales
void OlderQuestion(const std::string& text, Delegate_ConfirmReceive answer); // a question with yes and no
void OlderNotice(const std::string& text); // refuses something in a dialog, as GameScreen::Refuse does elsewhere
void OlderToast(const char* key, bool isGood = false);             // a short message, by the key of its text
void OlderToastText(const std::string& text, bool isGood = false); // a short message with any text

// --- Parts of windows
// Moves the bar with the money into a window's title; null moves it back.
void LendTopBar(const Ref<SceneObject>& title, bool withMileage = false);
// Puts the frame of the selection around a row. If `row` is null, the frame is hidden and returns to `home`.
void MoveMark(const Ref<SceneObject>& mark, const Ref<SceneObject>& row, const Ref<SceneObject>& home, float inset = 0);
void ShowOlderJob(const Ref<Image>& icon, PCJob job);
void ShowOlderFigure(const Ref<Image>& picture, const PC& player); // the picture for the player's class and sex

// --- Others
// True on the map for exiles: nobody can hunt automatically there, and only some NPCs can be talked to.
bool IsInExile();
void ShowOlderSkills(); // called when skills have changed
// Invites a player into the own party. Whoever has no party asks to join that player's party instead. The keys are
// those of two messages: the party is full, and only its leader can invite somebody.
void InviteToParty(const std::string& name, const char* fullKey, const char* memberKey);
