// The icons of the awakening: a cluster of nodes on the tree, whose flower opens when all of them are open, and a node
// on the weapon. What shines is there once for each awakening and lit for the one that is shown.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;
enum class e_OpenState : int32_t;

class Awakening_NodeGroup_Icon : public Component {
public:
    void Set_As_NodeGroup(int i32PageIndex, int i32NodeGroup);
    void SetState();                   // by how many of its nodes are open
    void SetState2(e_OpenState state); // OpenAnim: it opens just now
    void Off();
    void FadeOut(); // a copy, so that the icon is free for another page
    void FadeIn();
    void FadeIn_Flower(); // after it

    Ref<Text> _Text_Name;
    Ref<Image> SR_Image_Node, _Image_Flower;
    List<Ref<SceneObject>> _GObj_EffectCon_EachJob, _GObj_Awakening_OpenEffect;
    int _Awake_GroupNodeIndex = -1, _AwakePageIndex = -1; // below 0: none
    e_OpenState _e_OpenState;

    Awakening_NodeGroup_Icon();

private:
    int _i32HIghtGroup = 0; // the awakening, from 1
};

class AwakeningIcon : public Component {
public:
    void Set_As_AwakeIndex(int i32AwakeIndex);
    void Active_Opened(bool bOpen);
    void Active_WhenponeClear(); // from its start
    void Off();

    Ref<Image> _SR_BaseObj;
    List<Ref<SceneObject>> _Obj_Opened, _List_Obj_Job_Effect, _List_Obj_Job_Effect_WheponeClear;
    int _AwakeIndex_Settinged = -1; // the node that it shows; -1 none

    AwakeningIcon() : Component(Steps::None) {}
};
