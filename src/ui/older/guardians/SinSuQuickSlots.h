// Nine places from which the player calls his guardians (divine beasts). One panel puts guardians there, the other one
// calls them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class SuhoIcon;

void CallGuardian(int guardian); // uses up a talisman; a toast tells when there is none

class ListItem_SinSuQuick : public Component {
public:
    void ClickIcon(); // in one panel, puts the chosen guardian here; in the other one, calls the guardian
    void Show(int place, int guardian, bool isTarget); // isTarget: a guardian can be put here
    void SetTrail(bool bOn);                           // a light that runs around the summoned guardian

    Ref<SuhoIcon> SinSuIcon;
    Ref<SceneObject> Image_Selected; // shown for targets
    Ref<SceneObject> Image_SinSuBg;  // shown when the place is empty
    Ref<SceneObject> TrailObj;
    int SinSuID = 0; // the guardian; 0: the place is empty
    int Arr = 0;     // the number of the place

    ListItem_SinSuQuick() : Component(Steps::None) {}
};

// Puts guardians into the places; a panel of the window of guardians.
class QuickRegistCon : public Component {
public:
    void Open();
    void QuickRegist(int arr); // puts the window's chosen guardian into that place
    void ClickInit();          // empties all places
    void Close() { Object().SetActive(false); }

    List<Ref<::ListItem_SinSuQuick>> ListItem_SinSuQuick;

    QuickRegistCon() : Component(Steps::None) {}

private:
    int iClickedSinSuID() const; // the guardian that is chosen in the window
};

// Calls guardians from the places.
class SinSuQuickUIContainer : public Component {
public:
    void Open();
    void ClickManage();    // opens the window of guardians
    void ClickSummonOff(); // sends the called guardian away
    void Close();

    List<Ref<::ListItem_SinSuQuick>> ListItem_SinSuQuick;

    SinSuQuickUIContainer() : Component(Steps::None) {}
};
