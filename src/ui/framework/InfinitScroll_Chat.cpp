#include "ui/framework/InfinitScroll_Chat.h"

#include "engine/Numbers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "ui/chat/Data_Chat.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/ListTemplates.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

COMPONENT(InfinitScroll_Chat, Component,
          FIELDS(UICon, ScrollRect, Content, ViewPort, fPadTop, fPadBot, fSpacing, BaseListItemHight, list_ListItem),
          ACTIONS(InfinitScrollOnValueChanged))

static const bool hasChatTemplate =
    ListTemplates::Register<InfinitScroll_Chat>([](const ListParts& parts, InfinitScroll_Chat& list) {
        list.ScrollRect = parts.Scroll;
        list.ViewPort = parts.View;
        list.Content = parts.Content;
        list.fSpacing = parts.Entry.Number("gap", list.fSpacing);
        parts.Content->SetAnchors({0, 0}, {1, 0});
        parts.Content->SetPivot({0, 0});
        if (!parts.Row) return;
        list.list_ListItem = {parts.Row};
        RectTransform& row = parts.Row->_RectOwn();
        row.SetAnchors({0, 0}, {1, 0});
        row.SetPivot({0, 0});
        row.SetSizeOverAnchors({-list.fSpacing, row.Height()}); // leaves space for the scroll bar
    });

// Calculates the position of each line. Lines that were deleted from the chat leave no gap.
void InfinitScroll_Chat::Measure() {
    lines.clear();
    float height = fPadBot;
    const UIManager& manager = *UIManager::instance;
    for (int id : manager.list_ChatID) {
        const std::shared_ptr<Data_Chat>* data = manager.dic_ChatData.Find(id);
        if (!data) continue;
        lines.push_back({id, (*data)->fChatAddHeight, height});
        height += (*data)->fChatAddHeight + fSpacing;
    }
    ShowPart(WhenEmpty, lines.empty());
    Content->SetHeight(std::max(height - (lines.empty() ? 0 : fSpacing), 0.f) + fPadTop);
}

void InfinitScroll_Chat::GrowPool() {
    if (list_ListItem.Empty()) return;
    constexpr int Beyond = 4; // rows for lines that are only partly in view, or come next
    const int wanted = TruncateToInt<int>(ViewPort->Height() / (BaseListItemHight + fSpacing)) + Beyond;
    while (list_ListItem.Count() < wanted) {
        Ref<SceneObject> copy = SceneObject::Copy(&list_ListItem.Last()->Object(), &Content->Object());
        list_ListItem.Add(copy->GetComponent<ListItem>());
    }
}

void InfinitScroll_Chat::ScrollListSet() {
    Canvas::ForceUpdate();
    Measure();
    GrowPool();
    ScrollRect->SetVerticalPosition(0);
    ShowFrom(0);
}

void InfinitScroll_Chat::AddChat() {
    const bool seesNewest = lines.empty() || -Content->AnchoredPosition().Y < lines.front().Height;
    const Line read = seesNewest ? Line{} : lines[FirstInView()];
    Measure();
    // If the player is reading older lines, they stay where they are on the screen.
    const auto now = std::find_if(lines.begin(), lines.end(), [&](const Line& line) { return line.Id == read.Id; });
    if (!seesNewest && now != lines.end()) ScrollRect->ShiftContent({0, read.Bottom - now->Bottom});
    GrowPool();
    ShowFrom(FirstInView());
}

// The line for the lowest row: the one just below the view, but never so late that the other rows would get no lines.
int InfinitScroll_Chat::FirstInView() const {
    const float bottom = ScrollRect->VerticalPosition() * std::max(Content->Height() - ViewPort->Height(), 0.f);
    const auto lowestSeen =
        std::ranges::find_if(lines, [bottom](const Line& line) { return line.Bottom + line.Height > bottom; });
    const int belowView = static_cast<int>(lowestSeen - lines.begin()) - 1;
    const int last = std::max(static_cast<int>(lines.size()) - list_ListItem.Count(), 0);
    return std::clamp(belowView, 0, last);
}

// Keeps the rows in the hierarchy from top to bottom, as in other lists.
void InfinitScroll_Chat::ShowFrom(int line) {
    firstLine = line;
    for (int i = 0; i < list_ListItem.Count(); ++i) {
        list_ListItem[i]->Object().SetAsFirstSibling();
        Fill(i, line + i);
    }
}

void InfinitScroll_Chat::Fill(int row, int line) {
    Ref<ListItem> item = list_ListItem[row];
    bool hasLine = line < static_cast<int>(lines.size());
    item->Object().SetActive(hasLine);
    if (!hasLine) return;
    item->ListArr = line;
    item->_RectOwn().SetAnchoredPosition({0, lines[line].Bottom});
    item->_RectOwn().SetHeight(lines[line].Height);
    UICon->SetListItem(lines[line].Id, item, true, 0);
}

void InfinitScroll_Chat::InfinitScrollOnValueChanged() {
    if (lines.empty() || list_ListItem.Empty()) return;
    int rows = list_ListItem.Count();
    GrowPool();
    int wanted = FirstInView(), way = wanted - firstLine;
    if (rows != list_ListItem.Count() || std::abs(way) >= rows) return ShowFrom(wanted);
    for (; firstLine < wanted; ++firstLine) { // scrolling up: the lowest row becomes the top one
        Ref<ListItem> moved = list_ListItem.First();
        list_ListItem.RemoveAt(0);
        list_ListItem.Add(moved);
        moved->Object().SetAsFirstSibling();
        Fill(rows - 1, firstLine + rows);
    }
    for (; firstLine > wanted; --firstLine) {
        Ref<ListItem> moved = list_ListItem.Last();
        list_ListItem.RemoveAt(rows - 1);
        list_ListItem.Insert(0, moved);
        moved->Object().SetAsLastSibling();
        Fill(0, firstLine - 1);
    }
}
