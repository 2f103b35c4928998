// What the own character wears, place by place, around its figure. Other windows take it into themselves.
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
    void EscapeClose(); // it came with the bag, and goes with it
    void Open() override;
    void Close() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override; // a cell
    void ClickListItem_Equip(const Ref<ListItem_Item_S>& cell);    // none chooses nothing
    void UpdateInfo(bool marksNew);                                // shines on what was put on since the last time
    // Its tabs, as the layout counts them. One that the layout leaves out, as it may that of tools, changes nothing.
    enum InfoType { Equipped = 1, Jewellery, Tools };
    void Click_InfoType(InfoType type);
    void SetRect(const Ref<RectTransform>& CopyTarget); // into the place that another window keeps for it
    void SetSelectIcon(ItemEquipPos_New equipPos);      // marks a place

    // --- The figure, which fades in
    void SetSipne();
    void SetSpine(const std::string& fileName, const Ref<SceneObject>& SpineObj);

    void Init();

    List<Ref<Text>> TextMainTab;
    List<Ref<SceneObject>> SelectedMainTab;
    Ref<PresetUI> _PresetUI;
    Ref<SceneObject> _SpineCon;
    OwnFigures Dic_CharSpine;
    Ref<SceneObject> Equipment, Accessories;
    List<Ref<ListItem_Item_S>> ArrayIcon; // by ItemEquipPos_New, as the next
    List<Ref<Image>> Base_EquipPosImage;  // what belongs into an empty place
    Ref<Text> Text_ExConvictCnt;
    Ref<RectTransform> Rect_Own;
    Ref<SceneObject> Select_Image_Eff;
    Ref<EffectEndEvent> _EquipEffect; // on what was put on last
    RunningRoutine alphaCor;
    Ref<Skeleton> curSkeletonGraphic; // the figure that fades in
    float fProcessAlpha = 0;          // how far it has
    float spineFadetime = 3.29f;      // parts of the fade a second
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
