// The dialog of the older windows. The caller first shows the object, then calls one of the functions that fill it. An
// answer hides it. Only SetConfirm reports that the player has cancelled, and only there the cancel button can be
// missing.
#pragma once

#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/hud/dialogs/AnsweredDialog.h"

#include <optional>

class Image;
class InputField;
class Text;
enum class CostType : int32_t;
enum class ZoneTab : int32_t;

// A price that the dialog asks for.
struct OlderPrice {
    CostType Kind{};      // the money, or another thing, that pays it
    std::string strCostT; // the words in front of the price
    int64_t cost = 0;
    bool OnlyBoughtDiamonds = false;    // free ones can't pay it
    std::string strMyCoin = UsualWords; // the words in front of what the player has
    std::optional<int64_t> myCoin;      // how much there is, if others pay, such as his clan
    bool IsPaidLater = false;           // who asks calls Dialogs::Pay himself
};

// Something sold on the market.
struct OlderSale {
    int64_t Price = 0, Received = 0; // what the buyer has paid; what the seller gets of that
    ZoneTab Market{};
    int Tax = 0; // of the castle, in percent; the market of all servers has one of its own
};

using Delegate_ConfirmReceive_Check = Callback<void(bool bCheck)>;
using Delegate_ConfirmReceive_Input = Callback<void(const std::string& strInput)>;
using Delegate_ConfirmReceive_Input2 = Callback<void(int iInput)>;
// The two answers are what ClickMunpaFreeJoin and ClickMunpaRecruit take.
using Delegate_ConfirmReceive_MunpaSet = Callback<void(int var1, int var2)>;
using Delegate_ConfirmReceive_CostInput = Callback<void(int iDia, int iCoin)>;

class ConfirmManager : public AnsweredDialog {
public:
    // --- Questions. "|" begins a new line in `content`. Titles and the names of buttons can be UsualWords
    // confirmBtn: the name of the button for yes; bCelebrate: with an effect, as for good news
    void SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                    const std::string& title = UsualWords, const std::string& confirmBtn = UsualWords,
                    bool bCelebrate = false);
    // Asks for a text. The empty field shows `Placeholder`.
    void SetConfirm_Input(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive_Input dele,
                          const std::string& title = UsualWords, const std::string& Placeholder = UsualWords);
    // Asks for a number up to `limit`. The empty field shows the usual one, which counts if the player types none.
    void SetConfirm_Input2(const std::string& content, Delegate_ConfirmReceive_Input2 dele, const std::string& title,
                           int usual, int limit);
    // Shows a box that the player can tick; `content` stands beside it.
    void SetConfirm_Check(const std::string& content, Delegate_ConfirmReceive_Check dele, const std::string& title);
    // Shows the price and what the player has.
    void SetConfirm_Cost(const OlderPrice& price, Delegate_ConfirmReceive dele, const std::string& title);
    // Shows an explanation (content) and the price.
    void SetConfirm_Cost2(const std::string& content, const OlderPrice& price, Delegate_ConfirmReceive dele,
                          const std::string& title);
    // Notes for the question that was asked last: the next question removes them.
    void AddCostNote(const std::string& note);  // a line below the price and the player's money
    void AddInputNote(const std::string& note); // a line below the amounts that the clan pays
    void AddHeldNote(const std::string& note);  // a text beside the player's money
    // Asks before the money for it is collected.
    void SetConfirm_Tax(const OlderSale& sale, Delegate_ConfirmReceive dele);
    // Asks how players join the clan, and whether it takes new members.
    void SetConfirm_MunpaSet(enum_BtnType btnType, int join, int recruit, Delegate_ConfirmReceive_MunpaSet dele,
                             const std::string& title = UsualWords);
    // Asks how much the clan pays in order to declare war.
    void SetConfirm_CostInput(Delegate_ConfirmReceive_CostInput dele, const std::string& title);

    // --- Its buttons
    // another text for the cancel button of this question, if "cancel" could be misunderstood
    void NameCancel(const std::string& caption);
    void LimitCheck(); // lowers a typed number that is above the limit
    void ClickCheckBox();
    void ClickMunpaFreeJoin(int free);   // 0: everybody can join; 1: who wants to has to apply
    void ClickMunpaRecruit(int Recruit); // 0: the clan takes new members; 1: it doesn't
    void ConfirmClose() override;

    Ref<Text> Text_Title, Text_Content, Text_Confirm, Text_Cancel;
    Ref<SceneObject> CelebrateEff, Button_Cancel;
    Ref<Image> Button_Confirm;

    Ref<InputField> InputContainer;
    Ref<Text> Text_InputContent;
    Ref<SceneObject> CostContainer, CostContainer2, CheckBoxContainer, TaxBillContainer, CostInputContainer,
        MonpaMethodContainer;
    Ref<Text> Text_CostT, Text_CostCoin, Text_MyCoinT, Text_MyCoin, Text_HeldNote, Text_CostNote, Text_InputNote;
    Ref<Image> Image_CostIcon, Image_MyCostIcon;
    Ref<Text> Text_CostContent, Text_CostT2, Text_CostCoin2;
    Ref<Image> Image_CostIcon2;
    Ref<SceneObject> Checkmark, FreeCheckmark, ApplyCheckmark, RecruitCheckmark, NoRecruitCheckmark;
    Ref<Text> Text_Content_Check;
    Ref<Text> Text_Regist, Text_Receive, Text_BagicTaxT, Text_BagicTax, Text_CastleTaxT, Text_CastleTax;
    Ref<SceneObject> Image_CastleTax;
    Ref<InputField> Input_Dia, Input_Coin;
    Ref<Text> Text_Dia, Text_Coin; // how much the clan has

protected:
    bool HasCancel() const override;

private:
    void Begin(const std::string& title, const Ref<SceneObject>& panel, Answer whenConfirmed,
               std::function<void()> whenCancelled = nullptr);
    void ShowInput(const std::string& content, const std::string& placeholder, bool isNumber);
    void ShowPrice(const Ref<Text>& label, const OlderPrice& price);
    // why: what a press on the pale button says; empty: the last text stays.
    void AllowConfirm(bool isAllowed, const std::string& why = "");
    void Check(bool on);
    bool isChecked = false; // the box of SetConfirm_Check
    int iLimit = 0;         // the highest number that can be typed
};
