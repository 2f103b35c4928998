// The base of the dialogs that tell how a dungeon ended and what the player gets.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Text;
struct RewardThings;

std::string TimesBeside(int64_t count); // "X     12": how many of a thing there are, beside its icon
// Shows the slots that have an item. The label in each shows its count; with iconCounts the icon shows it, too.
void ShowCountedRewards(const RewardThings& things, const List<Ref<SceneObject>>& slots,
                        const List<Ref<ItemIcon_New>>& icons, const List<Ref<Text>>& counts, bool iconCounts = false);

class DungeonResult : public UICon {
public:
    void OnClickBackGround() { Close(); }

    Ref<Text> Text_Title, Text_Expain;
    List<Ref<SceneObject>> ItemIcon_Parant; // the slots, each with an icon and a count
    List<Ref<ItemIcon_New>> ItemIcon_News;
    List<Ref<Text>> Text_Cnts;

protected:
    struct Ending { // the keys of its texts
        const char *Title, *Explanation;
    };
    // result: SUCCESS if the dungeon was won; only then the things are shown. iconCounts: see ShowCountedRewards
    void Show(int result, const Ending& won, const Ending& lost, const RewardThings& things, bool iconCounts = false);
};
