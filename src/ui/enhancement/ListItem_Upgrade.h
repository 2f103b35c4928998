// A cell of the enhancement window's list: an item, whether it is chosen or of no use to the open panel, and for a
// while how an attempt on it went.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;
enum class State_Type : int32_t;

class ListItem_Upgrade : public ListItem {
public:
    void ClickListItem() override;
    void ActiveCheck(bool isOn); // its check mark
    void Blur(bool isOn);        // greys it out; a locked item always is
    bool Holds(uint64_t unique) const;

    // Shows a result after a delay, for as long as its effect takes and stands; another one ends it.
    void StateChange(State_Type state, float delay, float effectTime, float standTime);
    void StopEffect();
    void ItemInit(); // empties it
    void Click_UpgradeProbButton();

    Ref<ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_Check, BlurObject;
    Ref<SceneObject> Effect_Fail, Effect_Destroy, Effect_Up;
    Ref<Text> txt_State;
    Ref<Image> _Image_Time; // how long it has been held
    Ref<SceneObject> _Button_UpgradeProb;
    int index = 0; // its place among those that are enhanced together

private:
    Routine ViewUpgrade(State_Type state, float delay, float length);

    Ref<SceneObject> m_NowEffect;
    RunningRoutine m_Coroutine;
};
