// Waits until the player presses the key that a shortcut is to have.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/UICon.h"

class Animation;
class List_KeySetting_Elem;
class Text;

class ListenKeyUICon : public UICon {
public:
    void Open() override;
    // list_keysettings: the rows of all shortcuts; curListItemIdx: the one that gets the key; action: called with the
    // key's code when the player agrees.
    void Init(const List<Ref<List_KeySetting_Elem>>& list_keysettings, int curListItemIdx,
              Callback<void(int16_t)> action);
    // Shows this key, and warns if another shortcut has it. isFirst: the present key, before the player has pressed
    // one.
    void SetCurKeyCode(int16_t keyCode, const std::string& keyStr, bool isFirst);
    void OnApplyButtonClicked();

    std::string _feedbackStrKey, _invalidStrKey; // keys of texts
    Ref<Text> _curKeyDescText, _curKeyText, _feedbackText, _warnText;
    Ref<Animation> _curKeyAnim, _warnAnim;
    float _feedbackInterval = 0.5f, _invalidFeedbackDuration = 1; // seconds
    float _invalidFeedbackForce = 20;                             // pixels by which the text shakes

protected:
    void Created() override;
    void Step() override;

private:
    void AnimateFeedback();     // shows the text with the next number of dots behind it
    void AnimateInvalidInput(); // says that no shortcut can have this key

    Callback<void(int16_t)> _action;
    int16_t _curKeyCode = 0;
    std::array<std::string, 3> _feedbackStrs;
    std::string _invalidStr;
    int _nextFeedbackIdx = 0;
    double _nextFeedbackTime = 0; // game time
    List<Ref<List_KeySetting_Elem>> _list_keysettings;
    int _curListitemIdx = 0;
};
