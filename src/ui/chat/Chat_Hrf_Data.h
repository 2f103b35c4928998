// A link in a chat line: to an item, to a place of the table WarpInfo, or to the place where a player stands. The
// window manager keeps all received links by their keys. The link in the line that the player is just writing has no
// key.
//
// Another kind is a class here, with a number of enum_HrfType. What comes from others also needs a message, whose
// handler keeps the link (handlers/social/Chat.cpp), and a dictionary in ChatLines, which Find knows.
#pragma once

#include "engine/Math.h"

class ItemLiveData_New;
struct ItemInfo_New;
enum class enum_HrfType : int32_t;

class Chat_Hrf_Data {
public:
    virtual ~Chat_Hrf_Data() = default;
    virtual void ClickLink();
    // Says the text, which the link belongs to, in this channel. whisperTo: 0 in all others
    virtual void Send(const std::string& text, int channel, uint32_t whisperTo) const = 0;
    static void SendWithout(const std::string& text, int channel, uint32_t whisperTo); // for a text without a link
    virtual std::string GetScreenString() { return {}; } // the text for a label, without its colour
    std::string ColoredScreenString();
    static std::string ScreenStringOf(uint32_t key); // the text of a received link; empty if the key is unknown

    // --- Keys. The lowest 4 bits hold the kind of link. The link in the line that the player is writing has none: 0 as
    // a number, an empty text, and BaseKey in the markup of a label, which needs one.
    static uint32_t MakeRandomKey(::enum_HrfType type); // a random key that no link uses yet; 0 if none is found
    static ::enum_HrfType FindEnum_HrfType(uint32_t key);
    static ::enum_HrfType FindEnum_HrfType(const std::string& key);
    // The link with this key. Null if the key is unknown.
    static std::shared_ptr<Chat_Hrf_Data> Find(uint32_t key);
    static std::shared_ptr<Chat_Hrf_Data> FindChat_Hrf_Data_In_Uimanager(const std::string& key);
    static std::string MakeHrf(const std::string& Str_Inside, const std::string& Key);
    static constexpr const char* BaseKey = "OnChat";

    // Whether the link is in the line that the player is writing.
    bool _bIsTyping() const { return _Str_HrfRink.empty(); }

    std::string _Str_HrfRink; // the key; empty while the player is writing the line
    ::enum_HrfType enum_HrfType_{};
    Color HyperRinkColor;

protected:
    Chat_Hrf_Data(::enum_HrfType type, uint32_t key); // key: 0 for the link that the player is writing
};

class Chat_Hrf_Data_item : public Chat_Hrf_Data {
public:
    explicit Chat_Hrf_Data_item(const ItemLiveData_New& LiveData, uint32_t key = 0);
    // For an item of which only the number is known.
    Chat_Hrf_Data_item(int Itemindex, bool ItemBoundType, int Item_UporCount, uint32_t key);
    void ClickLink() override;
    void Send(const std::string& text, int channel, uint32_t whisperTo) const override;
    std::string GetScreenString() override;
    ItemInfo_New GetItemInfo() const; // the item in the form that is sent to the server

    std::shared_ptr<ItemLiveData_New> _itemLiveData; // a copy of the item; null if only its number is known
    int _ItemIndex = 0;
    bool _ItemBoundType = false;
    int _UpOrCount = 0; // its enhancement

private:
    void SetColorForItemIndex(int index);
};

// A place of the table WarpInfo, while the player writes the line. When it is sent, it becomes a Chat_Hrf_Data_PCWarp.
class Chat_Hrf_Data_MapWarp : public Chat_Hrf_Data {
public:
    explicit Chat_Hrf_Data_MapWarp(int i32WarpIndex);
    void ClickLink() override; // shows the place on the world map
    void Send(const std::string& text, int channel, uint32_t whisperTo) const override;
    std::string GetScreenString() override;

    int _i32WarpIndex = 0, _i32MapIndex = 0;
};

// The place where a player stands.
class Chat_Hrf_Data_PCWarp : public Chat_Hrf_Data {
public:
    static constexpr const char* BASELOCALNAME = "UnKnownPlace";

    Chat_Hrf_Data_PCWarp(const std::string& str_PCName, const Int3& tile, int MapIndex, uint32_t key = 0);
    bool IsCanWarpPlace() const;
    // The place has a name, and others can warp there.
    bool CanBeShared() const { return LocalName != BASELOCALNAME && IsCanWarpPlace(); }
    void ClickLink() override; // asks whether the player wants to warp there, and says the price
    void Send(const std::string& text, int channel, uint32_t whisperTo) const override;
    std::string GetScreenString() override;
    void AcceptTP(bool confirm) const;
    static std::string GetLocalName(int i32TileX, int i32TileY, int MapIndex);

    std::string _str_PCName;
    uint32_t _i32TileX = 0, _i32TileY = 0;
    uint32_t _ui32Position = 0; // the same tile as one number, for the request
    uint32_t _i32MapIndex = 0;
    std::string LocalName; // the name of the inner map there
    int NeedSilver;        // the price in free diamonds

private:
    std::string WayByMap() const; // says how the player can get near there by the world map
};
