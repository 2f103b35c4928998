// Makes the insides of lists for layouts: the view, the content and one row of the class that the layout names. Every
// kind of list registers once and takes what it needs.
//
//     InfinitScroll_Mail flex=1 row=ListItem_Mail Type=0 gap=8 columns=1
//
// A row's own layout says how high it is and what stands in it; one without a width is as wide as the list allows, and
// in lists that scroll sideways one without a height as high. A press anywhere on a row calls its ClickListItem.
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
    Ref<ScrollView> Scroll; // none for lists that are dragged by themselves
    Ref<RectTransform> View, Content;
    Ref<SceneObject> RowObject;
    Ref<ListItem> Row;
    bool RowFills = false; // the layout leaves its width, or height in lists across, to the list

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
