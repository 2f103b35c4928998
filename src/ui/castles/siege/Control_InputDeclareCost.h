// A pad for typing an amount of money, with buttons or with the number keys. Two dialogs use it; the one that opened it
// gets the amount.
#pragma once

#include "engine/Component.h"

class Confirm_Declare;
class Image;
class Text;
class UICon_Confirm_CastleCost;
enum class Control_InputDeclareCost_OpenType : int32_t;

class Control_InputDeclareCost : public Component {
public:
    void Open(Control_InputDeclareCost_OpenType type, int64_t iTypeMaxPrice);
    void ClickNum(int i);
    void ClickPlus(int i);
    void ClickZero();
    void ClickMax();
    void Request_InputCost(); // sends the amount to the dialog
    void Close();

    Ref<Text> Text_Currency, Text_CurPrice;
    Ref<Image> Image_Button;
    Ref<SceneObject> StepsOfCoins, StepsOfDiamonds; // buttons that add a round amount
    Ref<Confirm_Declare> confirm_Declare;
    Ref<UICon_Confirm_CastleCost> con_Confirm_CastleCost;

    Control_InputDeclareCost() : Component(Steps::None) {}

private:
    void SetPrice(int64_t Price);
    // true: the clan pays for a declaration of war; false: it hands out the income of a castle
    bool IsForDeclaration() const;
    int64_t Least() const; // the least amount that can be typed
    int64_t Held() const;
    void MakeRoom(float left); // moves the dialog aside, so that it stands beside the pad

    Control_InputDeclareCost_OpenType openType{};
    int64_t _iCurPrice = 0;
    int64_t _iTypeMaxPrice = 0; // the most that can be handed out
    int CastCost_MINVALUE = 10; // the least that can be handed out
};
