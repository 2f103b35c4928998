// Nine places from which the player calls divine beasts. One panel puts beasts into them, the other calls them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class SuhoIcon;

void CallGuardian(int guardian); // with a talisman; tells when there is none

class ListItem_SinSuQuick : public Component {
public:
    void ClickIcon();
    void Show(int place, int guardian, bool isTarget);
    void SetTrail(bool bOn); // a light runs around the one that is summoned

    Ref<SuhoIcon> SinSuIcon;
    Ref<SceneObject> Image_Selected, Image_SinSuBg, TrailObj; // lit as a target; seen while it is empty
    int SinSuID = 0, Arr = 0;                                 // 0 for an empty place; which one it is

    ListItem_SinSuQuick() : Component(Steps::None) {}
};

class QuickRegistCon : public Component {
public:
    void Open();
    void QuickRegist(int arr); // puts the beast there that is chosen in the window
    void ClickInit();          // empties all
    void Close() { Object().SetActive(false); }

    List<Ref<::ListItem_SinSuQuick>> ListItem_SinSuQuick;

    QuickRegistCon() : Component(Steps::None) {}

private:
    int iClickedSinSuID() const; // that beast
};

class SinSuQuickUIContainer : public Component {
public:
    void Open();
    void ClickManage(); // the window of all beasts
    void ClickSummonOff();
    void Close() { Object().SetActive(false); }

    List<Ref<::ListItem_SinSuQuick>> ListItem_SinSuQuick;
    Ref<Image> Button_SummonOff;

    SinSuQuickUIContainer() : Component(Steps::None) {}
};
