// A row with one of the player's own sales. The item is still for sale, or it is sold and the player can collect his
// earnings, or the sale has ended and he can take the item back.
#pragma once

#include "ui/framework/ListItem.h"

class Button;
class ExchangeItemData_New;
class ItemIcon_New;
class Text;

class ListItem_Exchange_Register : public ListItem {
public:
    void Set(const std::shared_ptr<ExchangeItemData_New>& ExchangeItemData);
    void SetNull();
    void SetTime(uint32_t uLimitT); // counts down to that time
    void TimeOff(const std::string& strExplain);
    void TimeProcess();
    void ClickListItem() override;
    void ClickButton();

    Ref<ItemIcon_New> itemicon;
    Ref<Text> _TextName, _TextPrice, _Text_EachPrice, _TextRemainTime, _TextButton;
    Ref<Button> _Btn_Confirm;
    Ref<SceneObject> Obj_CoinImage_In_Button, _Obj_SpecialExchangeFlag, _obj_Badge_Parent_RegistListITem;
    uint32_t ProductID = 0;
    // The state that the row shows; when its time is over, the sale is shown as ended before the server says so.
    int _iState = 0;
    uint32_t uLimitTime = 0;

private:
    void ShowState(const ExchangeItemData_New& sale);
    void ShowButton(const char* sprite, const std::string& text);
};
