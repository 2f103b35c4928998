/*
 * Fills a small window with the texts of a question and hands the typed name to the callback of
 * whoever asked. Set stores that callback; either button leads to Confirm, which passes on the
 * choice with the field's present text, even after a cancel.
 */
#include "ui/maps/UICon_Confirm_MapNameEdit.h"

#include "engine/ClassInfo.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"

COMPONENT(UICon_Confirm_MapNameEdit, UICon,
          FIELDS(_Text_Title, _Text_Explain, _Text_Confirm, _Text_Cancle, _InputField),
          ACTIONS(ClickConfirm, ClickCancle))

void UICon_Confirm_MapNameEdit::Set(Dele_UICon_Confirm_MapNameEdit_CallBack callBack, const NameQuestion& question) {
    WriteText(_Text_Title, question.Title);
    WriteText(_Text_Explain, question.Explain);
    WriteText(_Text_Confirm, Words("UI.ConFirm.Check"));
    WriteText(_Text_Cancle, Words("UI.ConFirm.Cancel"));
    _InputField->Limit = question.Limit;
    Set_InputFieldText(question.Text);
    WriteText(_InputField->Placeholder, question.Hint);
    dele_CallBack = std::move(callBack);
}
void UICon_Confirm_MapNameEdit::Set_InputFieldText(const std::string& text) {
    _InputField->SetText(text);
}
void UICon_Confirm_MapNameEdit::Confirm(bool bConfirm) {
    // The copy keeps the function alive while it runs, even if it calls Set and so replaces the
    // stored one.
    const auto answer = dele_CallBack;
    if (answer) answer(bConfirm, _InputField->GetText());
    Close();
}
