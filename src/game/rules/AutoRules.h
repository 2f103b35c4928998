// What the character does automatically: how far it goes, which items it picks up, uses and dismantles. The player
// chooses that in the settings (game/Settings.h).
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Clickable;
class ItemLiveData_New;
class _TextData_ItemInfo_New;
struct AutoDecompData;
enum class CharacterType : int32_t;

class AutoRules {
public:
    // --- How far the character goes from where the player last steered it, in tiles
    std::optional<int> AutoMoveControl(); // how far the player lets it go; nothing: he has set no limit
    // Whether a target of that type and size, which stands at vecCheck, is within the limit.
    bool AutoMoveDistanceControl(const Int3& vecCheck, CharacterType TargetType, int TargetSize);
    int NPCSearchRange(); // how far the search for people to talk to looks, in tiles; 0: no limit

    // --- What it picks up
    bool IsChosenLoot(const _TextData_ItemInfo_New& item);   // whether the player wants such items, by kind and rank
    bool ItemRange_GetCheck(const Ref<Clickable>& Clikable); // whether the item lies near enough
    int CheckAutoGetItem_RangeLimitValue();                  // how near that is, in tiles
    static int PickupRange(int choice); // the same for a value of Settings::DropItemGet_AutoGetItemRangeLimit
    bool ItemFirst_GetCheck();          // whether items are picked up before the next fight
    // The parts of IsChosenLoot. Each looks at some kinds of items, and lets all others pass.
    bool ItemGetRankCheck(int rank, int baseType);                // equipment, by its rank
    bool ItemConsum_GetCheck(const _TextData_ItemInfo_New* info); // what is used up
    bool ItemETC_GetCheck(const _TextData_ItemInfo_New* info);    // materials and all that is left

    // --- What it uses. In villages that is no buff, unless buffsInVillages says so; some things only work in sieges
    bool ItemAutoUse_VillageCheck(int idx, bool buffsInVillages);

    // --- Whether a new item is dismantled at once
    bool CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>& cfg, const _TextData_ItemInfo_New* info,
                                  const std::shared_ptr<ItemLiveData_New>& liveData);
};
