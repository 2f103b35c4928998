// The icons of the awakening: a cluster of nodes on the tree, whose flower opens when all its nodes are open, and a
// single node on the weapon. Each list of effects has one effect for each awakening; only that of the shown awakening
// is lit.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;

// How a node looks.
enum class e_OpenState : int32_t { Ready = 0, Selected = 1, OpenAnim = 2, Opend = 3 };

class Awakening_NodeGroup_Icon : public Component {
public:
    void Set_As_NodeGroup(int i32PageIndex, int i32NodeGroup); // both numbers as in the table of awakenings
    void SetState();                                           // shows how far the player has come with the cluster
    void OpenFlower() { SetState2(e_OpenState::OpenAnim); }    // the cluster is open now: plays the animation
    void SetState2(e_OpenState state);                         // shows this state
    void Off();
    void FadeOut(); // fades a copy out, so that the icon itself is free for another page
    void FadeIn();
    void FadeIn_Flower(); // fades the flower in, once the rest of the icon has faded in

    Ref<Text> _Text_Name;
    Ref<Image> SR_Image_Node, _Image_Flower;
    List<Ref<SceneObject>> _GObj_EffectCon_EachJob, _GObj_Awakening_OpenEffect;
    int _Awake_GroupNodeIndex = -1, _AwakePageIndex = -1; // -1: none
    e_OpenState _e_OpenState;

    Awakening_NodeGroup_Icon();

private:
    int _i32HIghtGroup = 0; // the awakening that the cluster belongs to, from 1
};

class AwakeningIcon : public Component {
public:
    void Set_As_AwakeIndex(int i32AwakeIndex);
    void Active_Opened(bool bOpen); // shows the node as open or closed
    void Active_WhenponeClear();    // plays the effect from its beginning
    void Off();

    Ref<Image> _SR_BaseObj;
    List<Ref<SceneObject>> _Obj_Opened, _List_Obj_Job_Effect, _List_Obj_Job_Effect_WheponeClear;
    int _AwakeIndex_Settinged = -1; // the node that the icon shows; -1: none

    AwakeningIcon() : Component(Steps::None) {}
};
