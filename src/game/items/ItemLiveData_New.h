// An item that the player owns: in the inventory, in the storage, worn, or attached to a letter. The inventory keeps it
// by its unique id, and all windows share the same object.
#pragma once

#include "engine/Containers.h"
#include "protocol/SocketStone.h"
#include "protocol/Structures.h"

class Text;
enum class DictionaryType : int32_t;
enum class ItemLock : int32_t;
struct Mail;

class ItemLiveData_New {
public:
    ItemLiveData_New() = default;
    explicit ItemLiveData_New(const ItemInfo_New& itemlivedata);
    ItemLiveData_New(const Mail& letter, int place); // the item in one of the letter's places for attachments

    int GetCustumItemRank() const;          // the rank to show in windows
    static std::string GetQulityStr(int q); // the name of a quality
    // Shows the bonus of a reforging step (iCurVal) in two labels, or hides the labels if there is none.
    static void SetForgeEffet2(const Ref<Text>& Name, const Ref<Text>& Value, int iCurVal,
                               const ItemLiveData_New& itemLiveData_New, DictionaryType _Type);

    // --- What the player may do with an item (ItemLiveData_New_Rights.cpp). With UseMsg he is told why not. An item
    // that is damaged, or enhanced as far as possible, can't be enhanced either, but he isn't told
    using Item = std::shared_ptr<ItemLiveData_New>;
    static bool CheckCanSellAll(const Item& item);
    static bool CheckCanSell(const Item& item);
    static bool CheckCanStorage(const Item& item, bool UseMsg = false);
    static bool CheckCanTrade(const Item& item);
    static bool CheckCanWorldTrade(const Item& item);
    static bool CheckCanUpgrade(const Item& item, bool UseMsg);
    static bool CheckCanOptionTradeDetailType(int iItemDetailType);
    static bool CheckCanOptionTrade(const Item& item, bool UseMsg);
    static bool CheckCanDelete(const Item& item, bool UseMsg);
    static bool CheckCanScrap(const Item& item, bool UseMsg);
    static bool CheckCanGuildArmory(const Item& item, bool UseMsg);
    static bool CheckCanRingEnchant(const Item& item, bool UseMsg);
    static bool CheckCanItemForge(const Item& item);

    int index = 0; // the row of the item table
    uint64_t unique = 0;
    int qtx = 0;               // how many pieces the stack has
    bool boundType = false;    // bound: the player can't give it to anybody else
    int reinforcement = 0;     // the step of enhancement
    uint32_t delTimeStemp = 0; // server time when the item vanishes; 0: never
    ItemLock itemLock{};
    List<SocketStone> Stones; // in the sockets of weapons and armour; other items have none
    // What a ring stone has worked into arm guards: the row of the table of ring works (0: nothing), the step from 1,
    // and how much of the work's stat it gives.
    struct RingWork {
        uint32_t Index = 0;
        int Step = 0, Gives = 0;
    };
    RingWork WorkedIn;
    Array<int, 3> _Array_UniqueEffect; // keys of the unique effects; 0: none
    int _iSoketValue = 0;              // how many sockets the item has
    int _iQuelity = 0;                 // quality; 1 is the best
    int _ForgeValue = 0;               // the step of reforging
    bool bDamage = false;              // the item has to be repaired
    // The values as the server sent them: the whole item, and the numbers of its unique effects.
    ItemInfo_New _ItemInfo_New;
    Array<uint32_t, 3> UniqueEFfBit;

private:
    void ReadUniqueEffects(uint32_t packed);
    void ReadRingWork(uint32_t packed);
};
