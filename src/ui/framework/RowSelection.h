// Keeps which entry of a list is chosen while its rows come and go, and the selection frame on the row that shows it.
//
//     void ClickListItem(...)  { selection.Choose(item->unique, row); }
//     void SetListItem(...)    { ...; selection.Bound(item->unique, row); }
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UIManager.h"

// In books and collections the frame goes with what is chosen, not with the row that showed it.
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
    // A row shows another entry now.
    void Bound(const Key& key, const Ref<ListItem>& row) {
        UIManager::instance->FrameListItem(&row->Object(), Is(key));
    }
    bool Is(const Key& key) const { return chosen && *chosen == key; }
    const std::optional<Key>& Chosen() const { return chosen; }

private:
    std::optional<Key> chosen;
};
