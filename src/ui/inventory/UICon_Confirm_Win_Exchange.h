// A question about one item, with two answers: whether to trade it on the market, to discard it, to collect it or to
// draw again. Closed by anything but its buttons it gives no answer.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
struct ItemQuestion;

class UICon_Confirm_Win_Exchange : public DialogWindow {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    // About a sale of the market; the row of the price is shown with one.
    void Confirm_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID, const ItemQuestion& question,
                          const std::string& price);
    void Confirm_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question);
    void OfferYield(); // the player can look up what comes out of that item
    // With a box to tick; an empty text leaves the usual one beside it.
    void Confirm_ItemCheck_Include(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele, const ItemQuestion& question,
                                   const std::string& checkText, bool bCheck);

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
    void Write(const ItemQuestion& question);
    bool AskAbout(const ItemQuestion& question); // false when there is no such item
    void ShowItem(const Item& livedata, int step);

    Answer answer;
};
