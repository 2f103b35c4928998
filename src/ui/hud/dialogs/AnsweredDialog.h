// What the dialogs of the older windows have in common: an answer hides them, unless it has asked the next question.
#pragma once

#include "engine/Component.h"

class AnsweredDialog : public Component {
public:
    void ClickConfirm();
    void ClickCancel();
    void Close();                // cancels; without a cancel button it confirms
    virtual void ConfirmClose(); // hides the dialog without an answer

protected:
    AnsweredDialog() : Component(Steps::None) {}

    using Answer = std::function<bool()>; // returns false to keep the dialog open
    void SetAnswers(Answer whenConfirmed, std::function<void()> whenCancelled);
    virtual bool HasCancel() const = 0; // whether the cancel button is shown

private:
    Answer confirm;
    std::function<void()> cancel;
    int questions = 0; // how many it has asked so far, which tells an answer whether it has asked another one
};
