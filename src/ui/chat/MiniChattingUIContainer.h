// The newest lines of the chat on the main screen. They fade away when nothing more comes.
#pragma once

#include "engine/Component.h"

class CanvasGroup;
class Data_Chat;
class Text;

class ListItem_MiniChat : public Component {
public:
    void Show(const Data_Chat& line);
    void SetVillain(bool IsVillain);
    void SetSize(); // as high as its text

    Ref<Text> Text_Chatting;
    Ref<SceneObject> _VillainMark;

    ListItem_MiniChat() : Component(Steps::None) {}

protected:
    void Enabled() override; // its text may have changed unseen

private:
    static constexpr float Rim = 4; // above and below the text
    void FitHeight();
    Routine Fit();
    void HideOlderThanFit() const;
};

class MiniChattingUIContainer : public Component {
public:
    void AddChat(int key);   // a line has come: the uppermost row takes it and goes to the lower end
    void OnShowTypeChange(); // another filter
    Routine AlphaProcess();  // shows the lines, and after a while fades them out

    Ref<SceneObject> RectTransform_MiniChat; // holds the rows
    Ref<CanvasGroup> canvasGroup;
    float fWaitTime = 5; // until the lines fade

    MiniChattingUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    RunningRoutine fade;
};
