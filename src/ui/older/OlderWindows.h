// What the older windows do alike.
#pragma once

#include "engine/Routine.h"
#include "ui/framework/Delegates.h"

#include <optional>

class ConfirmManager;
class Image;
class PC;
class PlayUIManager;
class SceneObject;
enum class PCJob : int32_t;

// --- Asking and telling
ConfirmManager& OlderDialog();                                               // shown, for a new question
void OlderQuestion(const std::string& text, Delegate_ConfirmReceive answer); // yes or no
void OlderNotice(const std::string& text);                                   // a dialog that only tells
void OlderToast(const char* key, bool isGood = false);                       // a short message
void OlderToastText(const std::string& text, bool isGood = false);           // one that is put together

// --- Parts of windows
void LendTopBar(const Ref<SceneObject>& title, bool withMileage = false); // the bar with the money; none gives it back
void SetOlderButton(const Ref<Image>& button, bool isUsable, const char* lit = "Button_00");
// Usable without a reason against it; else a press tells that. It is the key of a text, or null.
void SetOlderUnless(const Ref<Image>& button, const char* whyNot, const char* lit = "Button_00");
// Only the look: pressed, such a button can still say why it does nothing.
void SetOlderLit(const Ref<Image>& button, bool isLit, const char* lit = "Button_00");
// Lays the frame of a selection over a row; without one it waits hidden at home.
void MoveMark(const Ref<SceneObject>& mark, const Ref<SceneObject>& row, const Ref<SceneObject>& home, float inset = 0);
void ShowOlderJob(const Ref<Image>& icon, PCJob job);
void ShowOlderFigure(const Ref<Image>& picture, const PC& player); // of his class and sex
void ShowClanMark(const Ref<Image>& icon, int mark);               // one without a picture, such as 0, hides it
// From the next frame on, a tap anywhere closes the small window of that flag. Not before: the tap that has just opened
// it would close it, too.
Routine CloseWithNextTap(bool PlayUIManager::*flag);

// --- What the player may
enum class OlderStory : int32_t { Bag = 3, Gear = 7, QuickSettings = 12 }; // the quests in which they open
bool HasCome(OlderStory what, const char* key); // otherwise that text tells that it is too early
bool IsPastTheIsland();                         // from there on nearly all other windows open
bool IsInExile();                               // where nobody hunts by himself, and only some can be spoken to
// Why a result can't be changed for another one: the key of a text, null when it can. No price: there are no more
// tries.
const char* WhyNoChange(std::optional<int> price, int64_t secondsLeft);

void ShowOlderSkills(); // after a change
// Invites somebody into the own party, or asks for one. The keys are those of the texts that refuse it: the party is
// full, and only its leader invites.
void InviteToParty(const std::string& name, const char* fullKey, const char* memberKey);
