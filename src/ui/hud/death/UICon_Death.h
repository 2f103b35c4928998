// What covers the game when the own character has died: who did it, what is lost, and the ways back. The server decides
// how a revival ends; the screen asks for it and closes.
#pragma once

#include "ui/framework/ShowMusic.h"
#include "ui/framework/UICon.h"

#include <span>

class DeathUIContainer;
class ListItem_Item_S;
class RectTransform;
class Skeleton;
class Text;
struct RestoreItem;

class UICon_Death : public UICon {
public:
    void Open() override;
    void OpenSound() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    // Who did it, what he says, and what is lost; iLossExpType only goes into the log.
    void Set(uint32_t uKillUnique, const std::string& strKillMsg, int iLossExp, int iLossExpType,
             std::span<const RestoreItem> restoreItem);

    void ClickResurrection();
    void ClickResurrection_On_Currunt_Tile();
    void Revive(int way);        // a CP_Resurrection::Way
    static int PriceOnTheSpot(); // of a revival there, in diamonds, as the server has told it

    Ref<Text> Text_Name, Text_Message, Text_LevelDown, Text_Resurrection, Text_SafePlace, Text_PriceOnTheSpot;
    Ref<Text> Text_NoPotions; // that none was drunk, and why; or what helps in a siege
    Ref<Skeleton> Ani_Death;
    Ref<SceneObject> LostItemListCon, _Obj_Resurrection_On_Currunt_Tile;
    Ref<SceneObject> Contents; // all of this text; the older screen has its own
    Ref<DeathUIContainer> DeathUIContainer_;
    List<Ref<ListItem_Item_S>> Arr_listItem_Item_s;
    Ref<SceneObject> Con_Reaper, Obj_Reaper; // the place of the figure, and the figure once it has come
    Ref<RectTransform> _SafeAreaTr;          // keeps clear of the screen's rims
    int lastOrientation = 0;
    bool IsInit = false;

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void Init();
    void NameRevival();
    Routine LoadReaper();
    void FitSafeArea();

    ShowMusic music;
};
