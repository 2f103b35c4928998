// The list of chat lines. Its rows have different heights, and the newest line is at the bottom. It shows the lines
// that pass the player's filter (UIManager::list_ChatID); the window fills each row.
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
    float BaseListItemHight = 85.5f; // the smallest height of a line
    List<Ref<ListItem>> list_ListItem;
    Ref<SceneObject> WhenEmpty; // shown while there are no lines

    // Shows other lines than before, beginning with the newest.
    void ScrollListSet();
    void SetChatList() { ScrollListSet(); } // does the same
    void AddChat(); // called when a line was added; the lines that the player is reading don't move
    void InfinitScrollOnValueChanged();

    InfinitScroll_Chat() : Component(Steps::None) {}

private:
    struct Line {
        int Id;
        float Height, Bottom; // Bottom: distance from the lower end of the content
    };
    void Measure();
    void GrowPool();
    int FirstInView() const;
    void ShowFrom(int line);
    void Fill(int row, int line);

    std::vector<Line> lines; // from the newest to the oldest
    int firstLine = 0;       // the line in the lowest row
};
