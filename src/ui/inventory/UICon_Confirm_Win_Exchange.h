// A question about one item, with two answers: whether to trade it on the market, to discard it, to collect it or to
// draw again. Closed by anything but its buttons it gives no answer.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;

class UICon_Confirm_Win_Exchange : public DialogWindow {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    void Confirm_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID, const Item& livedata,
                          const std::string& var, const std::string& title, const std::string& leftBtn,
                          const std::string& rightBtn, bool bIsOnMoneyIcon, const std::string& strAfterMoneyIcon);
    // With isScrap the player can look up what the item yields.
    void Confirm_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const Item& livedata, int64_t Qtx,
                           const std::string& var, const std::string& title, const std::string& leftBtn,
                           const std::string& rightBtn, bool isScrap);
    // With a box to tick; an empty text leaves the usual one beside it.
    void Confirm_ItemCheck_Include(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele, const Item& livedata, int Qtx,
                                   const std::string& var, const std::string& title, const std::string& leftBtn,
                                   const std::string& rightBtn, const std::string& checkText, bool bCheck);

    // --- Presses
    void Click(bool Confirm);
    void Click_CheckBox();
    void Click_CheckScrapProbability();

    Ref<ItemIcon_New> _itemicon;
    Ref<Text> _Text_Name, _Text_var, _Text_Title, _Text_LeftBtn, _Text_RightBtn, _Text_AfterMoneyIcon;
    Ref<SceneObject> _RectTr_Money; // the row of the price
    Ref<Image> _Btn_Probability;
    Ref<SceneObject> obj_CheckBoxBtn, obj_CheckBox; // the box with its text, and its mark
    Ref<Text> Text_CheckBox_Title;

private:
    using Answer = std::function<void(bool confirm, bool isTicked)>;
    void Write(const std::string& var, const std::string& title, const std::string& leftBtn,
               const std::string& rightBtn);
    bool AskAbout(const Item& livedata, int64_t count); // false when there is no such item
    void ShowItem(const Item& livedata, int step);

    Answer answer;
};
