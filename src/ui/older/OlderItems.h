// Items as the older windows show them. These windows had records and rows of their own, which nothing fills any more:
// what the player owns now and the one item table stand in for them.
#pragma once

#include "engine/Containers.h"

class ItemIcon;
class ItemLiveData;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;

class OlderItems {
public:
    using Row = _TextData_ItemInfo_New;
    using Item = std::shared_ptr<ItemLiveData>;

    static const Row* Find(int index);  // null without a row
    static Item Owned(uint64_t unique); // in the bag; none when it isn't there
    static List<Item> Bag();

    static std::string Name(const Row& row, int step); // "+3 환도"; what isn't equipment has no steps
    static void ShowName(const Ref<Text>& label, const Row& row, int step = 0); // in the colour of its rank
    static void ShowIcon(const Ref<ItemIcon>& icon, int index, int stepOrCount);
    static std::string Effect(const Row& row, int step); // empty for what has none
};

// The frame around what is chosen lies in the chosen row, or waits hidden in its window.
void PutFrame(const Ref<SceneObject>& frame, SceneObject& window, const Ref<SceneObject>& row, float inset = 0);
