// The newest lines of the chat on the main screen. They fade out if no new line comes.
#pragma once

#include "engine/Component.h"

class CanvasGroup;
class Data_Chat;
class Image;
class Text;

class ListItem_MiniChat : public Component {
public:
    void Show(const Data_Chat& line);
    void SetVillain(bool IsVillain);
    void SetSize();             // makes the row as high as its text
    float WidthOfWords() const; // with the space at both sides

    Ref<Image> Ground; // only as wide as the longest line, so that it hides little of the field
    Ref<Text> Text_Chatting;
    Ref<SceneObject> _VillainMark;

    ListItem_MiniChat() : Component(Steps::None) {}
};

class MiniChattingUIContainer : public Component {
public:
    void AddChat(int key);   // called for a new line: the uppermost row shows it and moves to the bottom
    void OnShowTypeChange(); // called when the player has chosen another filter
    Routine AlphaProcess();  // shows the lines, and fades them out after some time

    Ref<SceneObject> RectTransform_MiniChat; // the parent of the rows
    Ref<CanvasGroup> canvasGroup;
    float fWaitTime = 5; // seconds until the lines fade

    MiniChattingUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override; // the lines may have changed while they were hidden
    void Disabled() override;

private:
    void Arrange();
    Routine FitRows();
    void FitGrounds() const;
    void HideOlderThanFit() const;
    void ShowFight() const; // makes the grounds of the lines nearly clear while somebody fights behind them
    RunningRoutine fade;
};
