// An item that the player owns: in the inventory, in the storage, worn, or on its way there. The inventory holds the
// record by its unique id, and every window shares it.
#pragma once

#include "engine/Containers.h"
#include "protocol/Structures.h"

class Text;
enum class DictionaryType : int32_t;
enum class ItemLock : int32_t;

class ItemLiveData_New {
public:
    ItemLiveData_New() = default;
    explicit ItemLiveData_New(const ItemInfo_New& itemlivedata);
    // An attachment, by the values of its mail, of which the third tells nothing. UporCount: the step of equipment, or
    // how many other things.
    ItemLiveData_New(int Newindex, uint32_t UporCount, uint32_t MailData1, uint32_t MailData2, uint32_t MailData3,
                     uint32_t MailData4, uint32_t emblemData1, uint32_t emblemData2);
    void Copy(const ItemLiveData_New& itemlivedata) { *this = itemlivedata; }

    int GetCustumItemRank() const; // the rank that is shown
    static std::string GetQulityStr(int q);
    // Writes what a step of reforging (iCurVal) gives an item into two labels, or hides them.
    static void SetForgeEffet2(const Ref<Text>& Name, const Ref<Text>& Value, int iCurVal,
                               const ItemLiveData_New& itemLiveData_New, DictionaryType _Type);

    // --- Whether a window may offer an action on an item (ItemLiveData_New_Rights.cpp). With UseMsg the reason of a
    // refusal is shown.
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

    int index = 0; // its row in the item table
    uint64_t unique = 0;
    int qtx = 0; // how many
    uint32_t durability = 0;
    bool boundType = false;    // belongs to the player for good
    int reinforcement = 0;     // its step of enhancement
    uint32_t delTimeStemp = 0; // server time; 0 never
    ItemLock itemLock{};
    int HitRate = 0;                   // how much better than others of its kind it hits, or helps to avoid blows
    List<uint32_t> GemElement;         // the stone in each socket, 0 none; of a ring only one: its work
    List<int> GemElement_Force;        // beside each: what a ring's work gives; 0 for stones
    List<int> GemElement_Force_Rank;   // beside each: the step of that work, or of the stone
    Array<int, 3> _Array_UniqueEffect; // keys of the effects; 0 none
    int _iSoketValue = 0;              // its sockets
    int _iQuelity = 0;                 // 1 the best
    int _ForgeValue = 0;               // its step of reforging
    bool bDamage = false;              // has to be repaired
    // As the server told it: the whole, the numbers of its unique effects, and its stones, ring work or emblems.
    ItemInfo_New _ItemInfo_New;
    Array<uint32_t, 3> UniqueEFfBit;
    uint32_t _ui32DetailThree = 0;

private:
    void ReadUniqueEffects(uint32_t packed);
    void ReadRingWork(uint32_t packed);
};
