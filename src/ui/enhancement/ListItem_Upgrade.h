// A cell with an item in the enhancement window. It can be marked as chosen or greyed out, and shows the result of an
// attempt for a while.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;
enum class State_Type : int32_t;

class ListItem_Upgrade : public ListItem {
public:
    void ClickListItem() override;
    void ActiveCheck(bool isOn); // shows or hides the check mark
    void Blur(bool isOn);        // greys the cell out; cells with locked items are always grey
    bool IsGrey() const { return isGrey; }
    bool Holds(uint64_t unique) const;

    // Shows a result after a delay, for effectTime + standTime seconds. A new result ends the one before.
    void StateChange(State_Type state, float delay, float effectTime, float standTime);
    void StopEffect();
    void ItemInit(); // empties the cell
    void Click_UpgradeProbButton();

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_Check, BlurObject;
    Ref<SceneObject> Effect_Fail, Effect_Destroy, Effect_Up;
    Ref<Text> txt_State;
    Ref<Image> _Image_Time; // a ring that shows how long the cell has been held
    Ref<SceneObject> _Button_UpgradeProb;
    int index = 0; // the cell's place among the items that are enhanced together

private:
    Routine ViewUpgrade(State_Type state, float delay, float length);

    bool isGrey = false;
    Ref<SceneObject> m_NowEffect;
    RunningRoutine m_Coroutine;
};
