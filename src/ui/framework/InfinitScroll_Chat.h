// The list of chat lines: rows of different heights, stacked from the bottom, where the newest line stands. It shows
// the lines that pass the filter (UIManager::list_ChatID); the window fills a row by the line's id.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem;
class RectTransform;
class ScrollView;
class UICon;

class InfinitScroll_Chat : public Component {
public:
    Ref<::UICon> UICon;
    Ref<ScrollView> ScrollRect;
    Ref<RectTransform> Content, ViewPort;
    float fPadTop = 0, fPadBot = 0, fSpacing = 15;
    float BaseListItemHight = 85.5f; // no line is lower
    List<Ref<ListItem>> list_ListItem;
    Ref<SceneObject> WhenEmpty; // is shown while there is no line

    // Other lines than before: begins at the newest.
    void ScrollListSet();
    void SetChatList() { ScrollListSet(); } // the same
    void AddChat();                         // a line has come; what is being read stays in view
    void InfinitScrollOnValueChanged();

    InfinitScroll_Chat() : Component(Steps::None) {}

private:
    struct Line {
        int Id;
        float Height, Bottom; // from the lower end of the content
    };
    void Measure();
    void GrowPool();
    int FirstInView() const;
    void ShowFrom(int line);
    void Fill(int row, int line);

    std::vector<Line> lines; // the newest first
    int firstLine = 0;       // the lowest that a row holds
};
