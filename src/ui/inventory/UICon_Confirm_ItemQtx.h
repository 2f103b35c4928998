// Asks how many of an item an action takes. The dialog knows no action: its opener hands it a strategy, which sets the
// limits and gets the answer. It stays open until the opener closes it.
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
        std::string ButtonName; // empty: as the title
    };
    void Open() override; // only the window; this follows
    void Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx,
              const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, const Question& question);
    // The same for goods of a store, by their row there. Nothing opens when there are none to be had.
    void Open(const std::shared_ptr<Interface_UICon_Confirm_Qtx>& interface_UICon_Confirm_Qtx, int NpcShopIndex,
              const Question& question);
    void HideYield(); // where nothing is taken apart

    // --- Presses
    void ClickPlus(int Num);
    void ClickPlus_Fix(int Num); // up to the next multiple
    void ClickMax();             // first to what the strategy advises, then as far as it goes
    void ClickConfirm();
    void Click_Probabilty(); // what taking the item apart may yield
    void Event_SliderValueChanged(float Value);

    Ref<Text> Text_Title, Text_ItemName, Text_ItemGrade, Text_CurValue, Text_Weight, Text_Money, Text_Button;
    Ref<Text> Text_SkillBookExp; // the training that skill books give when they are taken apart
    Ref<Text> Text_WithOthers;   // the money is that of all that is chosen
    Ref<Image> image_Weight, image_Money, _btn_Probabilty;
    Ref<Slider_Animation> _slider_Animation;
    List<Ref<SceneObject>> Buttons_More; // 10 and 100 more; only where there are so many
    Ref<ItemIcon_New> _ItemIcon_New;

protected:
    void Created() override;

private:
    void ShowItem(int step);
    void Ask(const Question& question);
    void Start(const Question& question, int most);
    void ShowWeight();
    void ShowMoney();
    int Count() const;

    Ref<Slider> _slider;
    std::shared_ptr<Interface_UICon_Confirm_Qtx> _interface_UICon_Confirm_Qtx;
    int skillExpEach = 0;
};
