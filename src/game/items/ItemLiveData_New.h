// An item that the player owns: in the inventory, in the storage, worn, or attached to a letter. The inventory keeps it
// by its unique id, and all windows share the same object.
#pragma once

#include "engine/Containers.h"
#include "protocol/Structures.h"

enum class ItemLock : int32_t;
struct DealtThing;
struct Mail;

class ItemLiveData_New {
public:
    ItemLiveData_New() = default;
    explicit ItemLiveData_New(const ItemInfo_New& itemlivedata);
    ItemLiveData_New(const Mail& letter, int place); // the item in one of the letter's places for attachments
    void Copy(const ItemLiveData_New& itemlivedata) { *this = itemlivedata; }

    int GetCustumItemRank() const; // the rank to show in windows
    static std::string GetQulityStr(int q);

    // --- What the player may do with an item (ItemLiveData_New_Rights.cpp). With UseMsg he is told why not
    DealtThing AsDealt() const; // for protocol/ItemRights.h, whether it is locked or not
    using Item = std::shared_ptr<ItemLiveData_New>;
    // The text that says why it stays with him, by its key; null if he can give it away or use it up. Whoever takes
    // things that may be worn asks this, or IsSpare (Wearable.h).
    const char* WhyKept() const;
    bool MayBeSpent() const;   // whoever takes anything else, such as materials, asks this
    bool IsLocked() const;     // whether he has locked it
    bool TellIfLocked() const; // the same, and tells him so
    static bool CheckCanSellAll(const Item& item);
    static bool CheckCanSell(const Item& item);
    static bool CheckCanStorage(const Item& item, bool UseMsg = false);
    static bool CheckCanTrade(const Item& item);
    static bool CheckCanWorldTrade(const Item& item);
    static bool CheckCanUpgrade(const Item& item, bool UseMsg); // doesn't tell what is damaged or fully enhanced
    static int HighestStep(int item);                           // up to which such an item can be enhanced
    bool IsAtHighestStep() const { return reinforcement >= HighestStep(index); }
    static bool CheckCanOptionTradeDetailType(int iItemDetailType);
    static bool CheckCanOptionTrade(const Item& item, bool UseMsg);
    static bool CheckCanDelete(const Item& item, bool UseMsg);
    static bool CheckCanScrap(const Item& item, bool UseMsg);
    static bool CheckCanGuildArmory(const Item& item, bool UseMsg);
    static bool CheckCanRingEnchant(const Item& item, bool UseMsg);
    static bool CheckCanItemForge(const Item& item);

    int index = 0; // the row of the item table
    uint64_t unique = 0;
    int qtx = 0;               // how many pieces the stack has; changed by ItemRules::SetItemCount
    uint32_t durability = 0;   // of a tool: how often it can still be used; always 0, as the server doesn't send it
    bool boundType = false;    // bound: the player can't give it to anybody else
    int reinforcement = 0;     // the step of enhancement
    uint32_t delTimeStemp = 0; // server time when the item vanishes; 0: never
    ItemLock itemLock{};
    // How much better than usual a weapon hits, or armour avoids blows. Always 0, as the server doesn't send it.
    int HitRate = 0;
    struct Stone {
        uint32_t GemElement = 0;        // its kind; 0: the socket is empty
        int GemElement_Force_Rank = -1; // its strength, from 0; -1 for an empty socket
        int GemElement_Force = 0;       // what it gives
    };
    List<Stone> Stones; // of armour and weapons: one for each place for a socket
    struct RingWork {
        uint32_t Row;    // of TextData_RingWork; 0: none was done yet
        int Step, Value; // the step, from 1, and what it gives
    };
    std::optional<RingWork> WorkOfRing; // of arm guards, in spite of its name
    Array<int, 3> _Array_UniqueEffect;  // keys of the unique effects; 0: none
    Array<uint32_t, 3> UniqueEFfBit;    // the same effects by their numbers in messages
    int _iSoketValue = 0;               // how many sockets the item has
    int _iQuelity = 0;                  // quality; 1 is the best
    int _ForgeValue = 0;                // the step of reforging
    bool bDamage = false;               // the item has to be repaired
    // The item as the server sent it. Only its emblems are read from here (GetEmblemShape and the like); all else is
    // unpacked above.
    ItemInfo_New _ItemInfo_New;

private:
    void ReadUniqueEffects(uint32_t packed);
    void ReadRingWork(uint32_t packed);
};
