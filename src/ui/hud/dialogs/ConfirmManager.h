// The dialog of the older windows. Its object is shown first, then one of these fills it; an answer hides it again.
// Only a plain question tells of a cancel too, and only that can have no cancel button.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Login.h"
#include "ui/framework/Delegates.h"

class Image;
class InputField;
class Text;
enum class CostType : int32_t;
enum class MainItemIndex : int32_t;

constexpr MainItemIndex MarkOfHonor{18003}, MarkOfTraining{18004}; // what some CostTypes are, as items

using Delegate_ConfirmReceive_Check = Callback<void(bool bConfirm, bool bCheck)>;
using Delegate_ConfirmReceive_Input2 = Callback<void(bool bConfirm, int iInput)>;
using Delegate_ConfirmReceive_CostInput = Callback<void(bool bConfirm, int iDia, int iCoin)>;

class ConfirmManager : public Component {
public:
    // --- What it asks
    void SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                    const std::string& title, bool bCelebrate, const std::string& confirmBtn);
    void SetConfirm_Input2(const std::string& content, Delegate_ConfirmReceive_Input2 dele, const std::string& title,
                           const std::string& Placeholder, int limit);
    void SetConfirm_Check(const std::string& content, Delegate_ConfirmReceive_Check dele, const std::string& title);
    void SetConfirm_Cost(const std::string& strCostT, int64_t cost, int64_t myCoin, Delegate_ConfirmReceive dele,
                         const std::string& title, const std::string& strMyCoin, ::CostType CostType);
    // Looks up itself what the player has.
    void SetConfirm_Cost2(const std::string& content, ::CostType costType, const std::string& strCostT, int cost,
                          Delegate_ConfirmReceive dele, const std::string& title);
    void AddCostNote(const std::string& note);                       // below the price and what the player has
    void AddInputNote(const std::string& note);                      // below the clan's amounts
    void AddHeldNote(const std::string& note);                       // beside what he has
    void SetConfirm_Tax(uint32_t pid, Delegate_ConfirmReceive dele); // settles a sale on the market
    // What a clan pays to declare war.
    void SetConfirm_CostInput(Delegate_ConfirmReceive_CostInput dele, const std::string& title);

    // --- Its buttons
    void NameCancel(const std::string& caption); // where "cancel" could mean what is asked; for this question
    void ClickConfirm();
    void ClickCancel();
    void Close();      // cancels, or confirms where nothing can be cancelled
    void LimitCheck(); // lowers a typed number that is too high
    void ClickCheckBox();

    Ref<Text> Text_Title, Text_Content, Text_Confirm, Text_Cancel;
    Ref<SceneObject> CelebrateEff, Button_Cancel;
    Ref<Image> Button_Confirm;

    Ref<InputField> InputContainer;
    Ref<Text> Text_InputContent;
    Ref<SceneObject> CostContainer, CostContainer2, CheckBoxContainer, TaxBillContainer, CostInputContainer;
    Ref<Text> Text_CostT, Text_CostCoin, Text_MyCoinT, Text_MyCoin, Text_HeldNote, Text_CostNote, Text_InputNote;
    Ref<Image> Image_CostIcon, Image_MyCostIcon;
    Ref<Text> Text_CostContent, Text_CostT2, Text_CostCoin2;
    Ref<Image> Image_CostIcon2;
    Ref<SceneObject> Checkmark;
    Ref<Text> Text_Content_Check;
    Ref<Text> Text_Regist, Text_Receive, Text_BagicTaxT, Text_BagicTax, Text_CastleTaxT, Text_CastleTax;
    Ref<SceneObject> Image_CastleTax;
    Ref<InputField> Input_Dia, Input_Coin;
    Ref<Text> Text_Dia, Text_Coin; // what the clan has

    ConfirmManager() : Component(Steps::None) {}

private:
    using Answer = std::function<bool()>; // false keeps the dialog open
    void Begin(const std::string& title, const Ref<SceneObject>& panel, Answer answer);
    void ShowPrice(const Ref<Text>& label, int64_t cost, ::CostType costType, int64_t held);
    void AllowConfirm(bool isAllowed, const std::string& why = ""); // empty: as before
    void Hide();
    Answer confirm;
    Delegate_ConfirmReceive cancel;
    int iLimit = 0;    // of the typed number
    int questions = 0; // so far: an answer can ask the next one, which stays
};
