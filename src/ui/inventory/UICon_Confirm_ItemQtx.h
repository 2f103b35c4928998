// Asks how many of an item an action takes. Whoever opens the dialog passes an Interface_UICon_Confirm_Qtx, which sets
// the limits and gets the answer. The dialog stays open until it is closed by that code.
#pragma once

#include "ui/framework/DialogWindow.h"

class Image;
class Interface_UICon_Confirm_Qtx;
class ItemIcon_New;
class ItemLiveData_New;
class Slider;
class Slider_Animation;
class Text;

class UICon_Confirm_ItemQtx : public DialogWindow {
public:
    struct Question {
        std::string Title;
        int StartValue = 1, MinValue = 1;
        std::string ButtonName;  // empty: the button is named like the title
        bool ShowsYield = false; // whether to show what the player would get for taking the item apart
        bool Destroys = false;   // the button is red, and Enter doesn't press it
    };
    void Open() override; // only shows the window; the other two fill it
    void Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx,
              const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, const Question& question);
    // The same for goods of a store; NpcShopIndex is their row in the table. The dialog stays closed if none can be
    // bought.
    void Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx, int NpcShopIndex,
              const Question& question);

    // --- Presses
    void ClickPlus(int Num);
    void ClickPlus_Fix(int Num); // adds up to the next multiple of Num
    void ClickMax();             // chooses GetMaxButtonValue, and with the next press GetRealMaxNumber
    void ClickConfirm();
    void Click_Probabilty(); // shows what the player may get for taking the item apart
    void Event_SliderValueChanged(float Value);

    Ref<Text> Text_Title, Text_ItemName, Text_ItemGrade, Text_CurValue, Text_Weight, Text_Money, Text_Button;
    Ref<Text> Text_SkillBookExp; // the skill experience that skill books give when they are taken apart
    Ref<Text> Text_WithOthers;   // says that the money is the sum for all chosen items
    Ref<Image> image_Weight, image_Money, _btn_Probabilty, Button_Yes;
    bool IsUseMoney = true; // whether the picture of the money stands beside a sum
    Ref<Slider_Animation> _slider_Animation;
    Ref<ItemIcon_New> _ItemIcon_New;

protected:
    void Created() override;

private:
    void Ask(const Question& question, int step, int most); // step: how often the item was enhanced
    int SkillExpEach() const;
    void ShowWeight();
    void ShowMoney();
    int Count() const;

    Ref<Slider> _slider;
    std::shared_ptr<Interface_UICon_Confirm_Qtx> _interface_UICon_Confirm_Qtx;
    int skillExpEach = 0; // what taking one apart gives; 0: nothing, or the question doesn't show it
};
