// A drawn piece that the player can keep, or draw again for a price until its time is over.
#pragma once

#include "protocol/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/framework/ListItem.h"

class Button;
class Image;
class RedrawPanel;
class Text;

class ListItem_Redraw : public ListItem {
public:
    static constexpr int MostRedraws = Limits::Redraws; // how often chance can draw the piece again

    void Show(const Ref<RedrawPanel>& panel, const STRUCT_REDRAWINFO& info, bool selected);
    void SetSelected(bool selected);
    void OnClickSelectToggle();
    void Redraw();
    void Confirmation();
    void TimeProcess();        // called every second
    void OnClickExpain();      // shows what the buttons do, in their place
    void OnClickConfirmaion(); // shows the buttons again

    STRUCT_REDRAWINFO Info;
    Ref<Image> Image_Icon, Image_Bg, Image_Redraw;
    Ref<Text> Text_Name, Text_Effect, Text_EffectValue, Text_RedrawCnt, Text_RemainTime, Text_RedrawGoods;
    Ref<Text> Text_redraw, Text_SelectionRedraw, Text_redrawLimit; // the labels of the button; one of them is shown
    Ref<Button> Button_Redraw;
    Ref<SceneObject> Obj_Check, Image_Possession, Confirmation_Con, Close_Con;

protected:
    virtual bool OffersChoice() const { return true; } // after MostRedraws, the player may choose the piece once

private:
    void ShowDrawn();
    void ShowButton();
    enum class Offer { Redraw, Choice, Nothing };
    Offer Offered() const;
    void AllowRedraw(bool on);

    Ref<RedrawPanel> owner;
    bool _isSelected = false;
};
