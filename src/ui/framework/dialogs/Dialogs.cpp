// Functions that open the general dialogs.
#include "ui/framework/dialogs/Dialogs.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "ui/draws/UICon_Confirm_EntireRegist.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/InputDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/UICon_Confirm_TradePass.h"
#include "ui/skills/UICon_Confirm_SkillUpgarde_New.h"

using Kind = enum_UICon;

// --- What the player has ticked

bool Dialogs::GetConfirmCheck(const std::string& strKey) {
    // These ticks and the skipped questions lie in two dictionaries, so the same name can stand in
    // both without one changing the other.
    return Dic_Confirm_Check.Get(strKey);
}
void Dialogs::SetConfirmCheck(const std::string& strKey, bool bValue) {
    Dic_Confirm_Check.Set(strKey, bValue);
}
bool Dialogs::IsConfirmSkipCheck(const std::string& strUIName) {
    // The functions below launch their windows without looking here, so a question stays silent
    // only if the asker or its window checks this.
    return Dic_ConfirmSkipCheck.Get(strUIName);
}
void Dialogs::SetConfirmSkip(const std::string& strUIName, bool bSkip) {
    Dic_ConfirmSkipCheck.Set(strUIName, bSkip);
}

// --- Questions and inputs

namespace {
// Wakes the manager and makes it opaque, so that a question can be seen even if the windows were
// hidden when it was asked. It has to come before the launch, since a hidden manager runs no
// routines.
void ShowWindows(UIManager& manager) {
    manager.Object().SetActive(true);
    if (auto group = manager.GetComponent<CanvasGroup>()) group->SetAlpha(1);
}
// Works on its own copy, so the asker's texts stay as they were. Content and Notes pass through
// untouched; only the title and the two buttons have usual words.
QuestionTexts WithUsualOnes(QuestionTexts texts) {
    texts.Title = UsualText(texts.Title, "UIManager.ConfirmWin_Type1.2147.157");
    texts.Yes = UsualText(texts.Yes, "UIManager.ConfirmWin_Type1.2147.178");
    texts.No = UsualText(texts.No, "UIManager.ConfirmWin_Type1.2147.201");
    return texts;
}
} // namespace

void Dialogs::ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele,
                               const std::string& content) {
    // Only the question is given; the other overload adds the usual title and buttons.
    ConfirmWin_Type1(confirmType, std::move(dele), QuestionTexts{.Content = content});
}
void Dialogs::ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele,
                               const QuestionTexts& asked) {
    // Done before the choice between login and window, so that both show the same title and
    // buttons.
    const QuestionTexts texts = WithUsualOnes(asked);
    // During the login windows are hidden, so the login shows the question.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) {
        // The login takes one text, so the notes are joined to the question with the same mark
        // that separates lines, and then every mark becomes a line break. "Leave?|Really?" with
        // the notes "Costs 5" gives three lines. Without notes no mark is added, which would leave
        // an empty line at the end.
        const std::string contents = texts.Notes.empty() ? texts.Content : texts.Content + "|" + texts.Notes;
        return login->Notice(confirmType, ReplaceAll(contents, "|", "\n"), dele, texts.Title, texts.Yes, texts.No);
    }
    ShowWindows(*UIManager::instance);
    // Captured by value, here and in the functions below: the window opens some frames later, when
    // the references passed in may no longer be valid.
    Launch<UICon_ConfirmWin_Type1>(Kind::UICon_Confirm_Type1, [=](UICon_ConfirmWin_Type1& window) {
        window.ConfirmWin(confirmType, dele, texts);
    });
}

void Dialogs::ConfirmWin_Check(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                               const std::string& checkText, const std::string& btnText, bool bCheck) {
    Launch<::UICon_Confirm_Check>(Kind::UICon_Confirm_Check, [=](::UICon_Confirm_Check& window) {
        window.Confirm(dele, title, content, checkText, btnText, bCheck);
    });
}
void Dialogs::ConfirmWin_CheckTyping(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele,
                                     const QuestionTexts& texts) {
    // Here the callback opens the window itself, then makes it the last sibling so that it lies
    // over the others beside it, and only then fills it with the word to type and the texts.
    Inform<::UICon_ConfirmWin_CheckTyping>(Kind::UICon_ConfirmWin_CheckTyping,
                                           [=](::UICon_ConfirmWin_CheckTyping& window) {
                                               window.Open();
                                               window.Object().SetAsLastSibling();
                                               window.Set(Str_Key, Dele, texts);
                                           });
}
void Dialogs::ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                               const std::string& strPlaceholder) {
    Launch<UICon_ConfirmWin_Input>(Kind::UICon_Confirm_Input, [=](UICon_ConfirmWin_Input& window) {
        window.ConfirmWin_Input(dele, strTitle, strPlaceholder);
    });
}

// --- Costs

void Dialogs::ConfirmWin_CostInput(const AskedAmount& amount, Delegate_ConfirmReceive_Input5 dele) {
    // The whole amount is copied along, with its labels and the suggested value, so the caller may
    // build it on the spot.
    Launch<UICon_ConfirmWin_CostInput>(Kind::UICon_Confirm_CostInput, [=](UICon_ConfirmWin_CostInput& window) {
        window.ConfirmWin_CostInput(amount, dele);
    });
}
void Dialogs::ConfirmWin_Cost(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title) {
    std::string heading = UsualText(title, "UIManager.ConfirmWin_Cost.2363.124");
    // ConfirmWin_Cost, ConfirmWin_CostAndCheckBox and ConfirmWin_CostUserType share this one
    // window and differ only in the function they call on it. A change to the window therefore has
    // to suit all three.
    Launch<UICon_ConfirmWin_Cost>(Kind::UICon_Confirm_Cost,
                                  [=](UICon_ConfirmWin_Cost& window) { window.SetConfirm_Cost(price, dele, heading); });
}
void Dialogs::ConfirmWin_CostAndCheckBox(const AskedPrice& price, Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                         const std::string& checkText, bool bCheck, const std::string& title) {
    // The usual title has a key of its own here, so it can be worded differently from that of
    // ConfirmWin_Cost although the window is the same.
    std::string heading = UsualText(title, "UIManager.ConfirmWin_CostAndCheckBox.2323.182");
    Launch<UICon_ConfirmWin_Cost>(Kind::UICon_Confirm_Cost, [=](UICon_ConfirmWin_Cost& window) {
        window.SetConfirm_Cost_IncludeCheckBox(price, dele, checkText, bCheck, heading);
    });
}
void Dialogs::ConfirmWin_CostUserType(UserCost costType, const AskedPrice& price, Delegate_ConfirmReceive_Cost dele) {
    // No title is taken or passed on, unlike in the two functions above; the heading is left to
    // the window.
    Launch<UICon_ConfirmWin_Cost>(Kind::UICon_Confirm_Cost, [=](UICon_ConfirmWin_Cost& window) {
        window.SetConfirm_CostUserType(costType, price, dele);
    });
}
void Dialogs::ConfirmWin_Cost_Ex(const AskedPrice& price, Delegate_ConfirmReceive_Cost dele, const std::string& title,
                                 const std::string& content, const std::string& alert) {
    std::string heading = UsualText(title, "UICon_ConfirmWin_Cost.SetConfirm_Cost.164.132");
    // A kind of its own, apart from UICon_Confirm_Cost, so changes to the shared cost window don't
    // reach this one through its kind.
    Launch<UICon_ConfirmWin_Cost_Ex>(Kind::UICon_Confirm_Cost_Ex, [=](UICon_ConfirmWin_Cost_Ex& window) {
        window.SetConfirm_Cost_Ex(price, dele, heading, content, alert);
    });
}

void Dialogs::Pay(int64_t price, enum_CostType currency, const Callback<void()>& pay) {
    // Written before the request goes out, so that the entry is there even if pay fails. Price and
    // currency serve only this entry: what is really asked of the server lies in pay, and the
    // caller must keep the two in agreement.
    Log::Info("Pays {} {}", price, EnumName(currency));
    pay();
}

// --- Dialogs of other windows

void Dialogs::ConfirmWin_EntireRegist(Delegate_ConfirmReceive_EntireRegist dele, const List<int>& idList,
                                      ConfirmType confirmType, const std::string& content) {
    // The asker gives only the question; title and buttons are the usual ones of ConfirmWin_Type1.
    // confirmType goes to the window as it is and is a ConfirmType here, not the enum_BtnType that
    // chooses buttons elsewhere.
    const QuestionTexts texts = WithUsualOnes({.Content = content});
    Launch<::UICon_Confirm_EntireRegist>(Kind::UICon_Confirm_EntireRegist, [=](::UICon_Confirm_EntireRegist& window) {
        window.ConfirmWin(dele, idList, confirmType, texts);
    });
}
void Dialogs::ConfirmWin_Enrollment(Delegate__Confirm_Exchange_Register dele, uint64_t uitemUnique) {
    // Only the item's number is kept until the window opens, not the item itself. Open takes it
    // first and the callback second, the other way round than this function.
    Launch<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment, [=](ExcgangeCon_Control_Enrollment& window) {
        window.Open(uitemUnique, dele);
    });
}
void Dialogs::Confirm_Win_TradePass(Delegate_Confirm_Win_TradePassExchange _delegate, uint32_t uiProductID) {
    Launch<::UICon_Confirm_TradePass>(Kind::UICon_Confirm_TradePass,
                                      [=](::UICon_Confirm_TradePass& window) { window.Open(_delegate, uiProductID); });
}
void Dialogs::Confirm_SkillUpgrade(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex,
                                   uint64_t itemUnique, const QuestionTexts& texts) {
    // The texts go to the window without WithUsualOnes, so a title left empty arrives there empty.
    // Whoever asks has to give the title, the question and the chances himself.
    Launch<::UICon_Confirm_SkillUpgarde_New>(
        Kind::UICon_Confirm_SkillUpgarde_New, [=](::UICon_Confirm_SkillUpgarde_New& window) {
            window.ConfirmSkillUpgarde(dele_Confirm_SkillUpgarde, iSkillIndex, itemUnique, texts);
        });
}
