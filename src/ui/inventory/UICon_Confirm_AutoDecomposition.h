// Settings for items that are taken apart as soon as the player gains them. Changes take effect when they are saved.
#pragma once

#include "engine/Containers.h"
#include "game/records/Hunting.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_AutoDecomposition : public UICon {
public:
    void Open() override;

    // --- Presses
    enum { Equipment, Consumable };
    void ClickType(int place);
    enum { Common, Uncommon, Rare };
    void ClickRank(int place);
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
