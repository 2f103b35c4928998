// Remembers which entry of a list is selected, as its row can show other entries later. The selection frame is always
// on the row that shows the selected entry.
//
//     void ClickListItem(...)  { selection.Choose(item->unique, row); }
//     void SetListItem(...)    { ...; selection.Bound(item->unique, row); }
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UIManager.h"

// Shows the frame on a selected entry of a collection, and removes it when the row shows another entry.
inline void FrameInBook(const Ref<SceneObject>& place, bool isChosen) {
    const Ref<SceneObject>& frame = UIManager::instance->Image_Select_DogamItem;
    if (isChosen)
        UIManager::instance->Select_DogamItem(place);
    else if (frame && frame->Parent() == place)
        UIManager::instance->Select_DogamItem(nullptr);
}

template <typename Key>
class RowSelection {
public:
    void Choose(const Key& key, const Ref<ListItem>& row) {
        chosen = key;
        UIManager::instance->Select_ListItem(&row->Object());
    }
    void Clear() {
        chosen.reset();
        UIManager::instance->Select_ListItem(nullptr);
    }
    // Called when a row shows another entry.
    void Bound(const Key& key, const Ref<ListItem>& row) {
        UIManager::instance->FrameListItem(&row->Object(), Is(key));
    }
    bool Is(const Key& key) const { return chosen && *chosen == key; }
    const std::optional<Key>& Chosen() const { return chosen; }

private:
    std::optional<Key> chosen;
};
