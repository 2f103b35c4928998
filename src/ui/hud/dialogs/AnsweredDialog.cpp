/*
 * Runs the answer that belongs to a press, then hides the dialog. SetAnswers counts the questions,
 * so an answer during which the count has risen leaves the dialog open for the new one.
 */
#include "ui/hud/dialogs/AnsweredDialog.h"

#include "engine/SceneObject.h"
#include "ui/framework/UICon.h"

void AnsweredDialog::SetAnswers(Answer whenConfirmed, std::function<void()> whenCancelled) {
    confirm = std::move(whenConfirmed);
    cancel = std::move(whenCancelled);
    ++questions;
}

void AnsweredDialog::ClickConfirm() {
    const Answer answer = confirm; // the next question replaces it
    const int asked = questions;
    // An empty answer counts as true.
    if ((!answer || answer()) && asked == questions) ConfirmClose();
}
void AnsweredDialog::ClickCancel() {
    const int asked = questions;
    if (const std::function<void()> answer = cancel) answer();
    if (asked == questions) ConfirmClose();
}
void AnsweredDialog::Close() {
    if (HasCancel())
        ClickCancel();
    else
        ClickConfirm();
}
void AnsweredDialog::ConfirmClose() {
    UICon::GoOutOfView(Object());
}
