/*
 * Shows a panel with a notice and passes the answer to a callback. Confirm fills in the texts,
 * shows or hides the parts and keeps the callback in Receive. A click on either button goes
 * through Answer, which hands the callback a yes or no and then hides the panel.
 */
#include "boot/Confirm_Update.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"

COMPONENT(Confirm_Update, Component,
          FIELDS(Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn, VarCon, LeftBtn,
                 RightBtn),
          ACTIONS(Click_LeftBtn, Click_RightBtn, Close))

void Confirm_Update::Confirm(enum_BtnType btnType, Delegate_ConfirmReceive_Update dele, const std::string& content1,
                             const std::string& content2, const std::string& var, const std::string& title,
                             const std::string& leftBtn, const std::string& rightBtn) {
    // Only the exact text "baseValue" stands for the usual wording. An empty text is kept as it
    // is.
    auto orUsual = [](const std::string& text, const char* key, const char* source) {
        return text == "baseValue" ? GameMain::GetAutoTranslate(key, source) : text;
    };
    // With two buttons the right one says yes, so it also reads so.
    bool isQuestion = btnType == enum_BtnType::TwoBtn;
    bool isUsual = leftBtn == "baseValue" && rightBtn == "baseValue";
    std::string left = orUsual(leftBtn, "Confirm_Update.Confirm.23.166", "확인");
    std::string right = orUsual(rightBtn, "Confirm_Update.Confirm.23.189", "취소");
    // Labels that the caller gave stay on the sides they were given for. Only the usual pair
    // changes places.
    if (isQuestion && isUsual) std::swap(left, right);

    Object().SetActive(true);
    Text_Title->SetText(orUsual(title, "Confirm_Update.Confirm.23.145", "알림"));
    for (const auto& [label, content] : {std::pair(Text_Content1, content1), std::pair(Text_Content2, content2)}) {
        label->Object().SetActive(!content.empty());
        label->SetText(ReplaceAll(content, "|", "\n"));
    }
    Text_Var->SetText(var);
    VarCon->SetActive(!var.empty());
    LeftBtn->SetActive(isQuestion);
    RightBtn->SetActive(btnType != enum_BtnType::NoBtn);
    Text_LeftBtn->SetText(left);
    // A single button is the right one, so it takes the left label: with the usual texts it reads
    // "확인" and answers true.
    Text_RightBtn->SetText(isQuestion ? right : left);
    Receive = std::move(dele);
}
void Confirm_Update::Click_LeftBtn() {
    Answer(false);
}
void Confirm_Update::Click_RightBtn() {
    Answer(true);
}
void Confirm_Update::Answer(bool confirm) {
    if (!Receive) return;
    // The receiver may call Confirm, which replaces Receive. The copy keeps the running function
    // alive until it returns.
    Delegate_ConfirmReceive_Update receive = Receive;
    receive(confirm);
    Close();
}
