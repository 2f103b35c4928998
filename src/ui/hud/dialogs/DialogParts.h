// Functions for dialogs, and small things that their layouts use.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ItemIcon_New;
class RectTransform;
class Slider;
class Text;
struct RewardThings;
class _TextData_QuestInfo_New;

// Sets the margins above and below the body of a dialog: larger on a screen that is nearly square than on a wide one.
// `add` is added to the usual margin.
void FitDialogBody(RectTransform& body, float add);

RewardThings QuestRewardThings(int quest); // the items that the player's class gets for a quest
// Shows them, as ShowRewardItems does, and returns how many there are.
int ShowQuestRewards(int quest, const List<Ref<SceneObject>>& slots, const List<Ref<ItemIcon_New>>& icons);

// The coins and the experience that a quest or a request pays, as all windows show them. The box around a sum is hidden
// if there is none.
struct PayLabels {
    Ref<SceneObject> CoinsBox;
    Ref<Text> Coins;
    Ref<SceneObject> ExpBox;
    Ref<Text> Exp;
};
void ShowPaidSums(int64_t coins, int64_t exp, const PayLabels& labels);

// The reward of a chain of quests comes with its last quest. Returns a text that names that quest, or an empty text if
// the given quest is the last one itself.
std::string RewardedLater(const _TextData_QuestInfo_New& quest);

// Dialogs of the older windows can appear by and by, a second after this, and vanish so. `close` is called when nothing
// is left to see. Who fills the dialog anew ends that first, or it could vanish with the next question.
void FadeDialogIn(SceneObject& dialog, float from, float to, float seconds);
void FadeDialogOut(SceneObject& dialog, float from, float to, float seconds, std::function<void()> close);
void EndDialogFade(SceneObject& dialog);

// For dialogs that say yes by themselves while quests run automatically. Fills the gauge, and then calls `yes` if the
// dialog is still open. frame: surrounds the button for yes meanwhile.
void AnswerWhenFull(Component& dialog, const Ref<Slider>& gauge, const Ref<SceneObject>& frame,
                    std::function<void()> yes);

// Closes a part of a layout that needs no class of its own: the part has with=ClosedControler, and a button in it has
// click=Close.
class ClosedControler : public Component {
public:
    void Close() { Object().SetActive(false); }

    ClosedControler() : Component(Steps::None) {}
};

// Scales a panel with the height of the interface, so that it keeps its share of every screen.
class ConfirmSizeController : public Component {
public:
    void SizeChange();

    Vector2 lastResolution;
    bool _bOneSizeOver = false; // the panel is never enlarged, only made smaller

protected:
    void Started() override;
    void Step() override;
};
