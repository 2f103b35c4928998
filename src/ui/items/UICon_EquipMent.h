// What the own character wears, in a cell for each place around its figure. Other windows show it as a part of
// themselves.
#pragma once

#include "engine/Math.h"
#include "ui/framework/UICon.h"
#include "ui/items/EquipParts.h"

class EffectEndEvent;
class Image;
class PresetUI;
class Skeleton;
class Text;
enum class ItemEquipPos_New : int32_t;

class UICon_EquipMent : public UICon {
public:
    void EscapeClose(); // also closes the bag with which it was opened
    void Open() override;
    void Close() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override; // listItem: the pressed cell
    void ClickListItem_Equip(const Ref<ListItem_Item_S>& cell);    // null ends the choice
    void UpdateInfo(bool marksNew); // marksNew: an effect on the items that were put on since the last call
    // The tabs, with the numbers that the layout uses. Choosing a tab that the layout doesn't have, such as that for
    // tools, changes nothing.
    enum InfoType { Equipped = 1, Jewellery, Tools };
    void Click_InfoType(InfoType type);
    void ClickPreSet(int iset); // asks the server for that equipment set, from 0
    void SetEquipPreSetImage(); // shows which one is worn
    // Moves the window into the place that another window leaves free for it.
    void SetRect(const Ref<RectTransform>& CopyTarget);
    void SetSelectIcon(ItemEquipPos_New equipPos); // marks that place

    // --- The figure of the character, which fades in
    void SetSipne(); // shows the figure; if it isn't there yet, it is loaded first, and then SetSpine is called
    void SetSpine(const std::string& fileName, const Ref<SceneObject>& SpineObj);

    void Init(); // called when the window is first used

    List<Ref<Text>> TextMainTab;
    List<Ref<SceneObject>> SelectedMainTab;
    Ref<PresetUI> _PresetUI;
    // For each equipment set a picture, and a bar that takes its place while the set is worn.
    List<Ref<Image>> Image_Arr_PreSet;
    List<Ref<SceneObject>> Image_Arr_PreSet_SelectedBar;
    Ref<SceneObject> _SpineCon;
    OwnFigures Dic_CharSpine;
    Ref<SceneObject> Equipment, Accessories;
    List<Ref<ListItem_Item_S>> ArrayIcon; // by ItemEquipPos_New, as in the next list
    List<Ref<Image>> Base_EquipPosImage;  // what an empty place shows
    Ref<Text> Text_ExConvictCnt;
    Ref<RectTransform> Rect_Own;
    Ref<SceneObject> Select_Image_Eff;
    Ref<EffectEndEvent> _EquipEffect; // the effect on the item that was put on last
    RunningRoutine alphaCor;
    Ref<Skeleton> curSkeletonGraphic; // the figure that is fading in
    float fProcessAlpha = 0;          // how far the figure has faded in, from 0 to 1
    float spineFadetime = 3.29f;      // how much fProcessAlpha grows in a second
    Ref<SceneObject> _Obj_CloseBtn;
    int currentMainTabIdx = -1;
    bool _bisInit = false;

private:
    void ShowTab(InfoType type);
    void Set_EquipItem(bool marksNew);
    void MarkNew(ListItem_Item_S& cell);
    void FadeIn();
    Routine OnAlphaProcessCor();
};
