// The pictures on a page of the awakening: the tree with its clusters of nodes, and the weapon with the nodes of one
// cluster. The marks that move from icon to icon belong to Control_Awakening_Awake.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class AwakeningIcon;
class Awakening_NodeGroup_Icon;
class Control_Awakening_Awake;
class Image;
class RectTransform;

// What the nodes do.
enum class Control_Awakening_Awake_IconCtrl_e_State : int32_t {
    Close = 0,
    NotSelect_NodeGroup = 1,
    Ready = 2,
    Animating = 3
};

// The look of a page's tree, or of its weapon.
class Control_Awakening_Awake_IconData : public Component {
public:
    int Page = 0;
    std::string Str_ImageName;
    // Where the picture and the icons stand: for each its distance from the middle, its width and its height. All are
    // numbers, separated by blanks.
    std::string tr_Image, MainIcon;
    // Only for trees: the pictures of the flowers, separated by blanks, and where each stands in its icon.
    std::string Flowers, FlowerIcon;

    // Lays the rectangle at the place with this number in one of these texts, if it has so many.
    static void CopyRect(RectTransform& target, const std::string& places, int place);

    Control_Awakening_Awake_IconData() : Component(Steps::None) {}
};

class Control_Awakening_Awake_IconCtrl : public Component {
public:
    using e_State = Control_Awakening_Awake_IconCtrl_e_State;

    // --- A page
    void UI_Reset(); // empties the page
    void ImageSetting(const Control_Awakening_Awake_IconData& tree, const Control_Awakening_Awake_IconData& weapon);
    void SetNode_For_Page(int i32PageNum);   // shows the clusters of the page; none of them is selected
    void Select_NodeGroup(int i32NodeGroup); // shows the nodes of this cluster on the weapon
    void ReSet_NodeGroup();                  // shows no cluster on the weapon
    void MaskSetting();                      // lets the effects of the tree end at its edge
    void FadeOut();                          // fades the clusters out before another page uses their icons
    void FadeIn();                           // fades the clusters in, and then their flowers
    void Change_WheponeColor(const Color& color);
    static constexpr Color Asleep{0.36f, 0.33f, 0.38f, 1}; // colour of a weapon whose nodes aren't all open
    // Where a cluster or a node stands now; null if it isn't shown.
    Ref<SceneObject> ClusterIcon(int cluster) const;
    Ref<SceneObject> NodeIcon(int node) const;
    e_State State() const { return _e_State; }

    // --- How a try went
    void ActiveEffect_Node_New(int i32AwkeIndex, bool isOpen); // shows on that node whether the try has opened it
    void ActiveEffect_Node_All();                              // plays an effect on all nodes of the weapon
    void ActiveEffect_NodeGroup2(int i32NodeGroupIndex); // all nodes of this cluster are open, and its flower opens
    void ActiveWhePoneEffect(bool UseOn) { ShowForPage(_GObj_WhenponeClearEffect, UseOn); }
    void ActiveWhePoneFailEffect(bool UseOn) { ShowForPage(_GObj_WhenponeFailEffect, UseOn); }
    void ActiveWheponeSucessEffect(bool UseOn) { ShowForPage(_GObj_WhenponeSucessEffect, UseOn); }
    void ActiveTreeCompleteLoopEffect(bool UseOn) { ShowForPage(_GObj_TreeComplete_Loop, UseOn); }
    void ActiveTreeCompleteShotEffect(bool UseOn) { ShowForPage(_GObj_TreeComplete_Shot, UseOn); } // a single burst
    void AllEffectClose(); // hides all effects but that of a completed weapon

    List<Ref<Awakening_NodeGroup_Icon>> list_GyeongMaekIcons;
    List<Ref<AwakeningIcon>> List_GyeongMaekSubIcons;
    Ref<Image> Image_Gyeongmaek, Image_Gyeongmaek_Whepone;
    Ref<RectTransform> _rect_BasicRect, _MaskRectTr; // the area of the tree, and the mask over its effects
    // Each list has an effect for each awakening.
    List<Ref<SceneObject>> _GObj_WhenponeSucessEffect, _GObj_WhenponeFailEffect, _GObj_WhenponeClearEffect,
        _GObj_TreeComplete_Shot, _GObj_TreeComplete_Loop;
    Ref<Control_Awakening_Awake> _control_Awakening_Awake; // knows which awakening the page belongs to

    Control_Awakening_Awake_IconCtrl();

private:
    void ShowForPage(const List<Ref<SceneObject>>& effects, bool on);

    e_State _e_State;
    int _i32Page = 0; // the page whose clusters are shown
};
