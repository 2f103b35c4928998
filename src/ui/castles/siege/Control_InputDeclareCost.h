// A pad for typing an amount of money, with buttons or with the number keys. It stands beside the dialog that opens it.
#pragma once

#include "engine/Component.h"

#include <functional>

class Image;
class Text;
enum class enum_CostType : int32_t;

class Control_InputDeclareCost : public Component {
public:
    struct Wanted {
        enum_CostType Currency{};      // coins or diamonds
        int64_t CastCost_MINVALUE = 0; // the least that can be typed
        int64_t _iTypeMaxPrice = 0;    // how much there is
        const char* TooLittle = "";    // the text key of what is said to somebody who has typed less than the least
        std::function<bool(int64_t amount)> Take; // gets the amount; false: it can't be taken, and the pad stays open
        std::function<void(float left)> MakeRoom; // moves the dialog aside by so much, and back by 0
    };
    void Open(const Wanted& asked);
    void ClickNum(int i);
    void ClickPlus(int i);
    void ClickZero();
    void ClickMax();
    void Request_InputCost(); // gives the amount to the dialog
    void Close();

    Ref<Text> Text_Currency, Text_CurPrice;
    Ref<Image> Image_Button;
    Ref<SceneObject> StepsOfCoins, StepsOfDiamonds; // buttons that add a round amount

    Control_InputDeclareCost() : Component(Steps::None) {}

private:
    void SetPrice(int64_t Price);

    Wanted wanted;
    int64_t _iCurPrice = 0;
};
