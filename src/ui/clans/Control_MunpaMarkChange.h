// Changes the clan's mark in steps: first its symbol, then its border, then a look at both together. From a certain
// level on, a clan can use a picture of its own instead.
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
    int iIndex = 0; // the colour's index in the table of colours
};

class Control_MunpaMarkChange : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickInnerMark(int index); // index counts from 1
    void ClickOutlineMark(int index);
    // Colours the symbol or the border, whichever is being chosen.
    void SelectColor(const ListItem_MunpaMarkColor& listItem);
    void ClickShowFlagSample(bool isFlag); // in the last step: shows the new mark on a flag, or alone
    void ClickReadyMarks();                // offers the ready-made marks instead
    void ClickConfirm();                   // goes on to the next step; in the last one, sends the new mark

    // --- A picture of the player's own (Control_MunpaMarkChange_Picture.cpp)
    void ClickCustomImage();        // asks the server whether the clan may use a picture
    void CustomAvailableResult();   // it may
    void ClickSelectGalleryImage(); // shows more of the player's pictures that have the right size
    void ClickFound(int place);     // place: in Img_Found
    void FocusChanged(bool focused) override;
    void PictureChosen(const std::string& path);

    Ref<SceneObject> SelectCon, SelectMarkCon, SelectMarkBgCon, CustomCon, CustomConBtn, MarkConfirmCon;
    List<Ref<Image>> List_MarkInner, List_MarkOutline;
    List<Ref<ListItem_MunpaMarkColor>> List_Colors;
    Ref<SceneObject> Obj_SelectMark, Obj_SelectColor;
    Ref<Image> Img_ConfirmInner, Img_ConfirmOutline;
    Ref<SceneObject> Obj_ResultMark, Obj_ResultFlag;
    Ref<Image> Img_ResultMarkInner, Img_ResultMarkOutline, Img_ResultFlagInner, Img_ResultFlagOutline;
    Ref<Image> displayImage; // the picture that the player has chosen
    Ref<SceneObject> Obj_InfoText;
    List<Ref<Image>> Img_Found;
    Ref<Image> Btn_Confirm;
    List<Ref<Text>> Text_Confirm; // the two labels of Btn_Confirm: "next" and "done"
    Ref<SceneObject> Whole;       // a preview of the symbol and the border together
    Ref<Image> Img_WholeInner, Img_WholeOutline;
    List<Ref<SceneObject>> Obj_SampleTab;      // the selected tab of the last step: the mark alone, or on a flag
    Ref<Control_MunpaMark> control_ReadyMarks; // shown in place of the steps

private:
    // What the player chooses now. Result is the last look at the new mark. A player's own picture replaces Symbol and
    // Border.
    enum class Step { Symbol, Border, Picture, Result };
    void GoTo(Step next);      // shows the parts that belong to that step
    void LetChoose(Step part); // part: Symbol or Border; what was chosen there stays chosen
    bool IsOwnPicture() const { return !imagePath.empty(); }
    bool IsChoosingPart() const { return step == Step::Symbol || step == Step::Border; }
    void Reset();
    void ShowColors();
    void TickColor(); // frames the chosen colour
    void Tint();
    void SetConfirmIcon();
    void ShowWhole();
    void DrawChosen(const Ref<Image>& inner, const Ref<Image>& outline); // inner: for the symbol, or the own picture
    void ShowFound();
    void SendPicture();
    void ShowConfirm();

    Step step = Step::Symbol;

    List<std::string> found;
    int firstFound = 0; // how many of the fitting pictures come before the first one shown

    // The chosen symbol and border and their colours, each counted from 1.
    int iCurrentMarkIdx = 1, iCurrentMarkBgIdx = 1;
    int iCurrentMarkColorIdx = 1, iCurrentMarkBgColorIdx = 1;
    std::string imagePath; // the picture of his own that the player has chosen in their place; empty: none
};
