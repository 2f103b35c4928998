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
    void LifeActionToggle_Npc(bool bToggle);  // pressed with a tool for trees and the like
    void LifeActionToggle_Tile(bool bToggle); // pressed on a tile where the player can gather
    void LifeActionToggleChange();            // there is nothing to gather, so it goes
    void RefuseLifeAction();                  // the player is told that he can't gather from his target
    // The tool that offers work, by its ItemDetailType; 0: none. No tool does so far, and the button is only there for
    // tiles. What it does for tools, with LifeActionToggle_Npc, begins with the first one that is told here.
    static constexpr int CheckEquipedItem() { return 0; }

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
