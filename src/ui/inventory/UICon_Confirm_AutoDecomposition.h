// Settings for items that are taken apart as soon as the player gains them. Changes take effect when they are saved.
#pragma once

#include "engine/Containers.h"
#include "game/records/Hunting.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_AutoDecomposition : public UICon {
public:
    void Open() override;

    // --- Presses
    void ClickType(int place); // place: 0 equipment, 1 consumables
    void ClickRank(int place); // place: 0 common, 1 uncommon, 2 rare
    void ClickExcludeCollectible();
    void ClickExcludeReinforcement();
    void Click_Save();
    void Click_Cancel() { Close(); }

    List<Ref<SceneObject>> typeChecks, rankChecks; // the ticks of their boxes
    Ref<SceneObject> ObjExcludeCollectibleCheck, ObjExcludeReinforcementCheck;

private:
    void Turn(bool AutoDecompData::*choice);
    void RefreshUI();

    AutoDecompData tempData; // the settings with changes that aren't saved yet
};
