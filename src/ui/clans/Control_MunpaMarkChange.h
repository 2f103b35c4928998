// Changes the clan's mark in steps: its symbol, its border, and how both look together. Grown clans can take a picture
// of their own instead.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Control_MunpaMark;
class Image;
class Text;

class ListItem_MunpaMarkColor : public ListItem {
public:
    void ClickColor();

    Ref<Image> Img_ColorImage;
    int iIndex = 0; // in the table of colours
};

class Control_MunpaMarkChange : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickInnerMark(int index); // from 1
    void ClickOutlineMark(int index);
    void SelectColor(const ListItem_MunpaMarkColor& listItem); // of what is being chosen
    void ClickShowFlagSample(bool isFlag);
    void ClickReadyMarks();
    void ClickConfirm(); // goes on to the next step; the last one sends
    void ClickBack();    // to the step before

    // --- A picture of their own (Control_MunpaMarkChange_Picture.cpp)
    void ClickCustomImage(); // asks whether the clan may have a picture
    void CustomAvailableResult();
    void ClickSelectGalleryImage(); // the next ones of the player's pictures that fit
    void ClickFound(int place);
    void FocusChanged(bool focused) override;
    void PictureChosen(const std::string& path);

    Ref<SceneObject> SelectCon, SelectMarkCon, SelectMarkBgCon, CustomCon, CustomConBtn, MarkConfirmCon;
    List<Ref<Image>> List_MarkInner, List_MarkOutline;
    List<Ref<ListItem_MunpaMarkColor>> List_Colors;
    Ref<SceneObject> Obj_SelectMark, Obj_SelectColor;
    Ref<Image> Img_ConfirmInner, Img_ConfirmOutline;
    Ref<SceneObject> Obj_ResultMark, Obj_ResultFlag;
    Ref<Image> Img_ResultMarkInner, Img_ResultMarkOutline, Img_ResultFlagInner, Img_ResultFlagOutline;
    Ref<Image> displayImage; // the chosen picture
    Ref<SceneObject> Obj_InfoText;
    List<Ref<Image>> Img_Found;
    Ref<SceneObject> Btn_Back;
    Ref<Image> Btn_Confirm;
    List<Ref<Text>> Text_Confirm; // that it goes on, or ends
    Ref<SceneObject> Whole;       // how both parts look by now
    Ref<Image> Img_WholeInner, Img_WholeOutline;
    List<Ref<SceneObject>> Obj_SampleTab;      // lit: the mark, or the flag
    Ref<Control_MunpaMark> control_ReadyMarks; // in place of the steps

private:
    // What is being chosen, or with Whole, how it looks in the end. Picture stands in place of Symbol and Border.
    enum class Step { Symbol, Border, Picture, Whole };
    Step Shown() const;
    void GoBackTo(Step part); // Symbol or Border, as it was chosen
    void Reset();
    void ShowColors();
    void TickColor(); // the one that is chosen
    void Tint();
    void SetConfirmIcon();
    void ShowWhole();
    void ShowFound();
    void SendPicture();
    void ShowConfirm();

    List<std::string> found;
    int firstFound = 0; // of all that fit

    int iCurrentMarkIdx = 1, iCurrentMarkBgIdx = 1; // 0 with an own picture
    int iCurrentMarkColorIdx = 1, iCurrentMarkBgColorIdx = 1;
    bool isCustom = false;
    std::string imagePath;
};
