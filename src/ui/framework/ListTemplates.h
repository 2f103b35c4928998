// Creates the parts of a list that a layout only names: the view, the content and a first row. Each kind of list
// registers a function that takes these parts.
//
//     InfinitScroll_Mail flex=1 row=ListItem_Mail Type=0 gap=8 columns=1
//
// The row has a layout of its own with its size and its contents. A row without a width gets the width of the list; in
// lists that scroll sideways, a row without a height gets the height of the list. A press anywhere on a row calls its
// ClickListItem.
#pragma once

#include "engine/Ref.h"
#include "engine/template/LayoutText.h"

class Component;
class ListItem;
class RecyclingList;
class RectTransform;
class SceneObject;
class ScrollView;
class TemplateBuilder;

struct ListParts {
    TemplateBuilder& Builder;
    const LayoutEntry& Entry;
    Ref<ScrollView> Scroll; // null for lists that handle dragging themselves
    Ref<RectTransform> View, Content;
    Ref<SceneObject> RowObject;
    Ref<ListItem> Row;
    bool RowFills = false; // whether the list sets the width of its rows, or their height if it scrolls sideways

    void GiveTo(RecyclingList& list) const;
};

class ListTemplates {
public:
    enum class Moves { Down, Across, ByItself };
    template <typename List>
    static bool Register(void (*take)(const ListParts& parts, List& list), Moves moves = Moves::Down) {
        Register(typeid(List), moves,
                 [take](const ListParts& parts, Component& made) { take(parts, static_cast<List&>(made)); });
        return true;
    }

private:
    using Take = std::function<void(const ListParts& parts, Component& made)>;
    static void Register(const std::type_info& list, Moves moves, Take take);
};
