// A pad for amounts of money, with buttons and with the number keys. Whoever shows it gets the amount; it belongs to
// one of two dialogs.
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
    void Request_InputCost(); // confirms it
    void Close();

    Ref<Text> Text_Currency, Text_CurPrice;
    Ref<Image> Image_Button;
    Ref<SceneObject> StepsOfCoins, StepsOfDiamonds; // buttons that add a round sum
    Ref<Confirm_Declare> confirm_Declare;
    Ref<UICon_Confirm_CastleCost> con_Confirm_CastleCost;

    Control_InputDeclareCost() : Component(Steps::None) {}

private:
    void SetPrice(int64_t Price);
    bool IsForDeclaration() const; // which the clan's money pays; else what the castle has earned is handed out
    int64_t Least() const;         // that can be asked for
    int64_t Held() const;
    void MakeRoom(float left); // the dialog goes aside

    Control_InputDeclareCost_OpenType openType{};
    int64_t _iCurPrice = 0;
    int64_t _iTypeMaxPrice = 0; // all that can be handed out
    int CastCost_MINVALUE = 10; // and the least
};
