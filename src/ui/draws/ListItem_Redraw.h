// Something that was drawn and can be kept, or drawn again for a price while its time lasts.
#pragma once

#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "ui/framework/ListItem.h"

class Button;
class Image;
class RedrawPanel;
class Text;

class ListItem_Redraw : public ListItem {
public:
    static constexpr int MostRedraws = Limits::Redraws; // by chance

    void Show(const Ref<RedrawPanel>& panel, const STRUCT_REDRAWINFO& info, bool selected);
    void SetSelected(bool selected);
    void OnClickSelectToggle();
    void Redraw();
    void Confirmation();
    void TimeProcess();        // every second
    void OnClickExpain();      // tells what the buttons do, in their place
    void OnClickConfirmaion(); // and back

    STRUCT_REDRAWINFO Info;
    Ref<Image> Image_Icon, Image_Bg, Image_Redraw;
    Ref<Text> Text_Name, Text_Effect, Text_EffectValue, Text_RedrawCnt, Text_RemainTime, Text_RedrawGoods;
    Ref<Text> Text_redraw, Text_SelectionRedraw, Text_redrawLimit; // what the button does now
    Ref<Button> Button_Redraw;
    Ref<SceneObject> Obj_Check, Image_Possession, Confirmation_Con, Close_Con;
    Ref<Button> Button_Explain; // not beside an explanation

private:
    void ShowDrawn();
    void ShowButton();
    enum class Offer { Redraw, Choice, Nothing }; // chance draws so often; then the player chooses once
    Offer Offered() const;
    void CanRedraw(bool on);

    Ref<RedrawPanel> owner;
    bool _isSelected = false;
};
