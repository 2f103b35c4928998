// A question about one item, with two answers: whether to trade it on the market, to discard it, to collect it or to
// draw again. If the dialog is closed in any other way than by its buttons, the caller gets no answer.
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

    // Asks about a sale on the market. If `price` is empty, its row is hidden.
    void Confirm_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID, const ItemQuestion& question,
                          const std::string& price);
    void Confirm_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question);
    void OfferYield(); // adds a button that shows what the player may get for taking the item apart
    // Adds a box to tick. If checkText is empty, the box keeps its usual label.
    void Confirm_ItemCheck_Include(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele, const ItemQuestion& question,
                                   const std::string& checkText, bool bCheck);

    // --- Presses
    void Click(bool Confirm);
    void Click_CheckBox();
    void Click_CheckScrapProbability();

    Ref<ItemIcon_New> _itemicon;
    Ref<Text> _Text_Name, _Text_var, _Text_Title, _Text_LeftBtn, _Text_RightBtn, _Text_AfterMoneyIcon;
    Ref<SceneObject> _RectTr_Money; // the row of the price
    Ref<Image> _Btn_Probability, Button_Yes;
    Ref<SceneObject> obj_CheckBoxBtn, obj_CheckBox; // the box with its label, and its tick
    Ref<Text> Text_CheckBox_Title;

private:
    using Answer = std::function<void(bool confirm, bool isTicked)>;
    void Write(const ItemQuestion& question);
    bool AskAbout(const ItemQuestion& question); // false if there is no such item
    void ShowItem(const Item& livedata, int step);
    void Tick(bool on);

    Answer answer;
    bool isTicked = false; // the box; never ticked where there is none
};
