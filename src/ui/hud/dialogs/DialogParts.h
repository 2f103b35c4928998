// Small things that layouts of dialogs use.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ItemIcon_New;
class RectTransform;
class _TextData_QuestInfo_New;

// Leaves room above and below the body of a dialog: more on a screen that is nearly square than on a wide one.
void FitDialogBody(RectTransform& body, float add); // so much more than usual

// Shows the items that the player's class gets for a quest, one in each slot, and returns how many. The other slots are
// hidden; items that no table has leave no gap.
int ShowQuestRewards(int quest, const List<Ref<SceneObject>>& slots, const List<Ref<ItemIcon_New>>& icons);

// The links of a chain bring nothing themselves: which quest brings the reward, or nothing where it is this one.
std::string RewardedLater(const _TextData_QuestInfo_New& quest);

// Gives a part of a layout a way to close it, where nothing else follows: with=ClosedControler, and click=Close below.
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
    bool _bOneSizeOver = false; // never larger than it is drawn

protected:
    void Started() override;
    void Step() override;
};
