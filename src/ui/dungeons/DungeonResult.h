// How a dungeon ended, with what it brought.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Text;
struct RewardThings;

class DungeonResult : public UICon {
public:
    void OnClickBackGround() { Close(); }

    Ref<Text> Text_Title, Text_Expain;
    List<Ref<SceneObject>> ItemIcon_Parant; // a slot with its icon and count
    List<Ref<ItemIcon_New>> ItemIcon_News;
    List<Ref<Text>> Text_Cnts;

protected:
    void Show(bool isWon, const char* title, const char* explanation);
    // A place without an item stays empty. A label tells the count, and where `iconCounts`, the icon does, too.
    void ShowItems(const RewardThings& things, bool iconCounts);
};
