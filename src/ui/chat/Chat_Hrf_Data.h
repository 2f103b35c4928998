// What a link in a chat line leads to: an item, a place of the warp table, or where a player stands. The window manager
// keeps those that were received, by their key; the one in what the player writes has none.
#pragma once

#include "engine/Math.h"

class ItemLiveData_New;
struct ItemInfo_New;
enum class enum_HrfType : int32_t;

class Chat_Hrf_Data {
public:
    virtual ~Chat_Hrf_Data() = default;
    virtual void ClickLink();
    virtual std::string GetScreenString() { return {}; } // as a label shows it, but without its colour
    std::string ColoredScreenString();
    static std::string ScreenStringOf(uint32_t key); // of a received one; empty for one that isn't known

    // --- Keys: the kind stands in the low 4 bits. 0 is no link.
    static uint32_t MakeRandomKey(::enum_HrfType type); // one that no link has yet; 0 when none is found
    static ::enum_HrfType FindEnum_HrfType(uint32_t key);
    static ::enum_HrfType FindEnum_HrfType(const std::string& key);
    static std::shared_ptr<Chat_Hrf_Data> FindChat_Hrf_Data_In_Uimanager(const std::string& key); // none when unknown
    static std::string MakeHrf(const std::string& Str_Inside, const std::string& Key);
    static constexpr const char* BaseKey = "OnChat"; // stands for the link in what the player writes

    std::string _Str_HrfRink; // its key; empty for the link in what the player writes
    ::enum_HrfType enum_HrfType_{};
    bool _bIsTyping = false; // it stands in what the player writes
    Color HyperRinkColor;

protected:
    Chat_Hrf_Data(::enum_HrfType type, uint32_t key); // 0 for the link in what the player writes
};

class Chat_Hrf_Data_item : public Chat_Hrf_Data {
public:
    explicit Chat_Hrf_Data_item(const ItemLiveData_New& LiveData, uint32_t key = 0);
    Chat_Hrf_Data_item(int Itemindex, bool ItemBoundType, int Item_UporCount, uint32_t key); // only the table knows it
    void ClickLink() override;
    std::string GetScreenString() override;
    ItemInfo_New GetItemInfo() const; // as it is sent

    std::shared_ptr<ItemLiveData_New> _itemLiveData; // its own copy; none when only the table knows the item
    int _ItemIndex = 0;
    bool _ItemBoundType = false;
    int _UpOrCount = 0; // steps of enhancement

private:
    void SetColorForItemIndex(int index);
};

// A place of the warp table, in what the player writes. Others get it as one where somebody stands.
class Chat_Hrf_Data_MapWarp : public Chat_Hrf_Data {
public:
    explicit Chat_Hrf_Data_MapWarp(int i32WarpIndex);
    void ClickLink() override; // shows it on the world map
    std::string GetScreenString() override;

    int _i32WarpIndex = 0, _i32MapIndex = 0;
};

// Where a player stands.
class Chat_Hrf_Data_PCWarp : public Chat_Hrf_Data {
public:
    static constexpr const char* BASELOCALNAME = "UnKnownPlace";

    Chat_Hrf_Data_PCWarp(const std::string& str_PCName, const Int3& tile, int MapIndex, uint32_t key = 0);
    bool IsCanWarpPlace() const;
    bool CanBeShared() const { return LocalName != BASELOCALNAME && IsCanWarpPlace(); } // others can read it and follow
    void ClickLink() override; // offers to warp there for a fee
    std::string GetScreenString() override;
    void AcceptTP(bool confirm) const;
    static std::string GetLocalName(int i32TileX, int i32TileY, int MapIndex);

    std::string _str_PCName;
    uint32_t _i32TileX = 0, _i32TileY = 0, _ui32Position = 0, _i32MapIndex = 0;
    std::string LocalName; // of the inner map there
    int NeedSilver;        // diamonds

private:
    std::string WayByMap() const; // what the map asks for the way near there
};
