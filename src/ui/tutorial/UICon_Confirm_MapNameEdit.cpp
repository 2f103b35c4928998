/*
 * Asks the player for a text and hands it to a callback. Set fills in the labels, the limit and
 * the callback; Confirm passes on the text for a yes as well as for a no, then closes the window.
 */
#include "ui/tutorial/UICon_Confirm_MapNameEdit.h"

#include "engine/ClassInfo.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"

COMPONENT(UICon_Confirm_MapNameEdit, UICon,
          FIELDS(_Text_Title, _Text_Explain, _Text_Confirm, _Text_Cancle, _InputField),
          ACTIONS(ClickConfirm, ClickCancle))

void UICon_Confirm_MapNameEdit::Set(Dele_UICon_Confirm_MapNameEdit_CallBack callBack, const std::string& title,
                                    const std::string& explain, int limit, const std::string& text,
                                    const std::string& hint, const std::string& confirm, const std::string& cancel) {
    WriteText(_Text_Title, title);
    WriteText(_Text_Explain, explain);
    WriteText(_Text_Confirm, confirm);
    WriteText(_Text_Cancle, cancel);
    _InputField->Limit = limit;
    Set_InputFieldText(text);
    WriteText(_InputField->Placeholder, hint);
    dele_CallBack = std::move(callBack);
}
void UICon_Confirm_MapNameEdit::Set_InputFieldText(const std::string& text) {
    _InputField->SetText(text);
}
void UICon_Confirm_MapNameEdit::Confirm(bool bConfirm) {
    // Called through a copy, so that an answer which calls Set doesn't replace the function while
    // it runs.
    const auto answer = dele_CallBack;
    if (answer) answer(bConfirm, _InputField->GetText());
    Close();
}
