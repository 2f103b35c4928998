// Which gained items are taken apart at once, without asking. The choices count when they are saved.
#pragma once

#include "engine/Containers.h"
#include "game/records/Hunting.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_AutoDecomposition : public UICon {
public:
    void Open() override;

    // --- Presses
    void ClickType(int place); // equipment, consumables
    void ClickRank(int place); // common, uncommon, rare
    void ClickExcludeCollectible();
    void ClickExcludeReinforcement();
    void Click_Save();
    void Click_Cancel() { Close(); }

    List<Ref<SceneObject>> typeChecks, rankChecks; // their ticks
    Ref<SceneObject> ObjExcludeCollectibleCheck, ObjExcludeReinforcementCheck;

private:
    void Turn(bool AutoDecompData::*choice);
    void RefreshUI();

    AutoDecompData tempData; // what is being edited
};
