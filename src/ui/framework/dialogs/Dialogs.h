// Questions, inputs, prices and small popups. Each function returns at once, and its window opens some frames later.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/AskedPrice.h"
#include "ui/framework/dialogs/QuestionTexts.h"

enum class ConfirmType : int32_t;
struct GuideSpeech;
enum class UserCost : int32_t;
enum class enum_BtnType : int32_t;
enum class enum_CostType : int32_t;

class Dialogs {
public:
    // --- Boxes that the player has ticked, remembered until the client ends (Dialogs.cpp)
    // Questions that he doesn't want to be asked again. Every window with such a box keeps it here, by the name of its
    // question, so that for how long all of them stay silent has one place.
    bool IsConfirmSkipCheck(const std::string& strUIName);
    void SetConfirmSkip(const std::string& strUIName, bool bSkip);
    // Other boxes: each window decides by itself what its box changes.
    bool GetConfirmCheck(const std::string& strKey);
    void SetConfirmCheck(const std::string& strKey, bool bValue);

    // --- Questions and inputs (Dialogs.cpp)
    void ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele, const std::string& content);
    void ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele, const QuestionTexts& texts);
    // Asks before several drawn things are kept that could still be drawn again, and lists them.
    void ConfirmWin_EntireRegist(Delegate_ConfirmReceive_EntireRegist dele, const List<int>& idList,
                                 ConfirmType confirmType, const std::string& content);
    // A question with a check box; bCheck: the box is ticked from the start.
    void ConfirmWin_Check(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                          const std::string& checkText, const std::string& btnText, bool bCheck = false);
    // Can only be confirmed by typing the word Str_Key.
    void ConfirmWin_CheckTyping(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele,
                                const QuestionTexts& texts);
    void ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                          const std::string& strPlaceholder);
    void ConfirmWin_CostInput(const AskedAmount& amount, Delegate_ConfirmReceive_Input5 dele);
    // Questions whether to pay a price. Only ConfirmWin_Cost minds price.Warp, and may so confirm by itself.
    void ConfirmWin_Cost(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title);
    void ConfirmWin_CostAndCheckBox(const AskedPrice& price, Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                    const std::string& checkText, bool bCheck, const std::string& title);
    // With UserCost::UserType the dialog shows how much the player has, and no price.
    void ConfirmWin_CostUserType(UserCost costType, const AskedPrice& price, Delegate_ConfirmReceive_Cost dele);
    // A question about a price, with an explanation and a warning.
    void ConfirmWin_Cost_Ex(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title,
                            const std::string& content, const std::string& alert);
    // Asks for the password of a sale on the market.
    void Confirm_Win_TradePass(Delegate_Confirm_Win_TradePassExchange _delegate, uint32_t uiProductID);
    // Offers an item that the player owns on the market: how many, and for how much.
    void ConfirmWin_Enrollment(Delegate__Confirm_Exchange_Register dele, uint64_t uitemUnique);
    // Of the texts only the title, the question (Content) and the chances below it (Notes) are used.
    void Confirm_SkillUpgrade(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex, uint64_t itemUnique,
                              const QuestionTexts& texts);

    // --- Paying (Dialogs.cpp)
    // The player has decided to spend his money, and `pay` asks the server for what he gets. Every window comes by
    // here: the questions about prices above do so themselves once he says yes; windows that ask in another way, or not
    // at all, call it, those that send several requests for one press with the sum. It notes each payment in the log.
    static void Pay(int64_t price, enum_CostType currency, const Callback<void()>& pay);

    // --- Small popups (Dialogs_Small.cpp)
    void ConfirmWin_OfflineMode_Alarm(enum_BtnType confirmType, Delegate_Confirm_OfflineMode_Alarm dele,
                                      const std::string& content);
    // Asks how many to buy or sell, iValue at most. iIndex: the goods' row in the shop; Unique: an item that the player
    // owns.
    void ConfirmWin_Calculator(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iValue);
    void ConfirmWin_Explain(const std::string& _String_Explain, const std::string& _String_Title,
                            ON_ConfirmWin_ExplainOpen oN_ConfirmWin_ExplainOpen);
    void ConfirmWin_ImagePopup(const std::string& strTitle, const std::string& strImageName,
                               ON_ConfirmWin_Image_PopUp_Open dele);
    // A short notice; its button opens the whole text, strBody.
    void ConfirmWin_Push(const std::string& strTitle, const std::string& strContet, const std::string& strBody);
    // What operators tell everybody: a message, and an entry in the list of announcements. With `more`, a notice offers
    // that text, too.
    void ShowNoticeOfOperators(const std::string& text, const std::string& more);
    // Asks the player to begin the damage dungeon.
    void Confirm_DPSStart(const std::string& strTitle, const std::string& strContet);
    void Confirm_Offline(Delegate_ConfirmReceive_Offline del); // asks whether the character shall hunt on offline
    void Confirm_GetheringGage(const std::string& _title, float _fTimer); // a gauge, which closes after _fTimer seconds
    void ConfirmWin_LevelPopup(int iIndex); // what a new level opens; iIndex: its row in Harvolen_LevelPopUp
    void Confirm_MiniChat(const GuideSpeech& speech);
    void Confirm_EquipAndFortunePreset();              // which fortunes belong to which preset of equipment
    void Confirm_CastleDistribution(int iCastleIndex); // how the clan shares what the castle brings

private:
    Dictionary<std::string, bool> Dic_Confirm_Check, Dic_ConfirmSkipCheck;
};
