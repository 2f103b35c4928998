// The screen that covers the game when the player's character has died. It says who has killed him and what is lost,
// and offers ways to come back. It only asks the server for that, and closes.
#pragma once

#include "ui/framework/ShowMusic.h"
#include "ui/framework/UICon.h"
#include "ui/hud/death/WayBackToLife.h"

#include <span>

class DeathUIContainer;
class ListItem_Item_S;
class RectTransform;
class Skeleton;
class Text;
struct RestoreItem;

class UICon_Death : public UICon, public WayBackToLife {
public:
    void Open() override;
    void OpenSound() override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void TellOfDeath(const SP_DeadInfos& death) override;
    // Shows who has killed the character (uKillUnique), what he says and what is lost. iLossExpType only goes into the
    // log.
    void Set(uint32_t uKillUnique, const std::string& strKillMsg, int iLossExp, int iLossExpType,
             std::span<const RestoreItem> restoreItem);
    // What all windows about a death say of the deadly blow: their own sentence, with the killer in the place of
    // `sign`. Empty if he isn't in the field any more.
    static std::string DefeatedBy(uint32_t unique, const std::string& sentence, const std::string& sign = "#");
    static std::string NameOfKiller(uint32_t unique); // his bare name; empty if nobody knows him
    // What a death has cost in experience, as the windows that open with it say.
    static std::string LossOf(int exp);
    // "1,200(5.00%)": the same in the older one and in those that bring it back. part: of the level
    static std::string LostExp(int64_t exp, double part);

    void ClickResurrection();
    void ClickResurrection_On_Currunt_Tile();
    void ReviveOnTheSpot();           // the same when the player has agreed to the price
    void Revive(int way);             // way: a CP_Resurrection::Way
    static bool CanReviveOnTheSpot(); // whether this place allows it

    Ref<Text> Text_Name, Text_Message, Text_LevelDown, Text_Resurrection, Text_SafePlace, Text_PriceOnTheSpot;
    Ref<Text> Text_NoPotions; // why the character drank no potion
    Ref<Skeleton> Ani_Death;
    Ref<SceneObject> LostItemListCon, _Obj_Resurrection_On_Currunt_Tile;
    Ref<SceneObject> Contents; // all texts of this screen; the older screen has its own
    Ref<DeathUIContainer> DeathUIContainer_;
    List<Ref<ListItem_Item_S>> Arr_listItem_Item_s;
    Ref<SceneObject> Con_Reaper, Obj_Reaper; // the place for the figure of death, and the figure once it is loaded
    Ref<RectTransform> _SafeAreaTr;          // keeps away from the edges of the device's screen
    int lastOrientation = 0;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void NameRevival();
    Routine LoadReaper();
    void FitSafeArea();

    ShowMusic music;
};
