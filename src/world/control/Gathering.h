// Gathering. Among herbs and on tilled fields it begins by itself where the player stands; beside water there is a
// button for it. Its state is with those of the other buttons, see PlayerControl::SetLifeActionButton.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

class Gathering : public Component {
public:
    static Gathering& Get();

    // --- The button
    void LifeActionToggle_Tile(bool bToggle); // pressed on a tile where the player can gather
    void LifeActionToggleChange();            // there is nothing to gather, so it goes

    // --- Tools, for trees and ores. Nobody can have one yet. What is missing: an item that is worn in their place,
    // ITEM_POS_MAX; room for that place in the sets of equipment, which end before it; and messages for the work
    // itself, so that RefuseLifeAction isn't all that comes of it. Work on tiles needs no tool.
    static int CheckEquipedItem();           // the worn one, by its ItemDetailType; 0: none
    void LifeActionToggle_Npc(bool bToggle); // the button was pressed with it
    void RefuseLifeAction();                 // the player is told that his target takes a tool

    // --- Where there is water
    void LookForWater(); // around the character, once it has come to rest
    void LookForWaterSoon();
    void LifeActionCheckTileItem();                        // the character has come somewhere, or off its mount
    void CheckWaterTile(const Int3& curTile, bool IsOpen); // beside water the button comes; true: already pressed

    // --- The own work. The first five follow one another, and their names don't say how
    void LifeActionStart(int kind);      // turns to the water; kind: as iSaveTileIndex
    void FishingDelay();                 // asks the server
    void LifeActionDelay(int iResult);   // the server lets it begin: the line is thrown out
    void LifeActionEnd();                // the throw is over: the work begins, and its gauge
    void LifeActionResultItem(int step); // a LifeStep has ended: the next one begins with LifeActionEnd
    void LifeActionCancel();
    void DelayLifeActionCancel();
    void CheckTileAndEquipItem(); // the character walks on, which ends it

    // --- Poses
    void LifeActionAnimChange(int kind);                                      // see PC::PoseForLifeAction
    void Unit_LifeActionAnimChange(uint32_t unique, int pose, int direction); // the same for others, by a LifePose
    void FieldUnit_LifeActionDelay(uint32_t unique, int pose, int direction); // another player begins to gather

    // --- Events: whoever wants to hear of them adds a handler, as with FieldNews
    static Handlers<> NoLifeAction; // there is nothing to gather
    static Handlers<> ByWater;      // the character stands where it can fish, or fishes already

    int iSaveTileIndex = 0; // what can be gathered here, by its LifeWork::Kind; 0: nothing
    int iSaveDirIndex = -1; // towards the water, one of eight

    Gathering() : Component(Steps::None) {}
};
