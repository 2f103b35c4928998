// Requests of the chat, and for rankings.
#include "requests/SocialRequests.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The packet goes out whether or not a place is attached: a refused place costs the player the
// link, not the words. The parameter unique reaches only the log.
void SocialRequests::SendChat(const std::string& strChat, int iType, uint32_t unique, uint32_t map, uint32_t TileX,
                              uint32_t TileY) {
    CP_Chat packet;
    packet.iType = iType;
    packet.Msg = strChat;
    // A zero in any of the three means no place, so a tile in column 0 or row 0 can't be linked:
    // map 5 with tile 0, 12 is sent as plain text.
    const bool namesPlace = map != 0 && TileX != 0 && TileY != 0;
    if (namesPlace) {
        const int x = static_cast<int>(TileX), y = static_cast<int>(TileY);
        // Packed before the check because the warning below logs it too.
        const uint32_t position = PackedValues::CombineXY(x, y);
        if (Game().mapManage->CanWarpTo(static_cast<int>(map), x, y)) {
            // Both fields are set only once the map agrees, so a refused place leaves the packet
            // with its defaults.
            packet._ui32Position = position;
            packet._ui32MapIndex = map;
        } else { // the line is sent without the place
            Log::Warning("워프 불가능한 지역 요청? / {} / {} / {} / {} / {}", OwnCharacter()->userName, TileX, TileY,
                         map, position);
        }
    }
    Log::Info("CM_CHAT : {} / {} / {} / {} / {} / {}", strChat, iType, unique, map, TileX, TileY);
    Game().networkMain->SendPacket(packet);
}

// The whole item goes into the message, while the log names only its iIndex.
void SocialRequests::SendChat(const ItemInfo_New& _itemInfo, const std::string& strChat, int iType, uint32_t unique) {
    CP_CHAT_ITEM packet;
    packet.iType = iType;
    packet.Msg = strChat;
    packet.stLinkedItem = _itemInfo;
    Log::Info("CM_CHAT_ITEM : {} / {} / {} / {}", strChat, iType, unique, _itemInfo.iIndex);
    Game().networkMain->SendPacket(packet);
}

// The position must be packed as PackedValues::CombineXY does it in SendChat, since it is passed
// on as it is.
void SocialRequests::SendChatPCWarp(uint32_t ui32Position, uint32_t ui32MapIndex) {
    CP_CHAT_WARP packet;
    packet._ui32Position = ui32Position;
    packet._ui32MapIndex = ui32MapIndex;
    Requests::Send(packet, UILock::CP_CHAT_WARP, "CM_CHAT_WARP : {} / {}", ui32Position, ui32MapIndex);
}

bool SocialRequests::SendGetWhisperUnique(const std::string& strName) {
    // The answer doesn't say whose number it brings.
    if (MustWaitFor(CP_Chat_Whisper::ProtocolId)) return false;
    CP_Chat_Whisper packet;
    packet.name = strName;
    // Kept so that the answer can be matched to a name. The check above protects it: a second
    // request would overwrite the name while the first answer is still on its way.
    Game().whisperName = strName;
    return Requests::Send(packet, UILock::GetWhisperUnique, "CM_CHAT_WHISPER : {}", strName);
}

void SocialRequests::SendChat_Notice(const std::string& strChat) {
    CP_Chat_Notice packet;
    packet.Msg = strChat;
    Log::Info("CM_CHAT_NOTICE : {}", strChat);
    Game().networkMain->SendPacket(packet);
}

void SocialRequests::SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& _Name, OrderList list) {
    CP_GM_Msg packet;
    packet.iType = iType;
    packet.iIndex = iIndex;
    packet.iCnt = iCnt;
    packet.iCnt2 = iCnt2;
    packet.name = _Name;
    // Loses nothing, as OrderList is itself based on uint16_t. Callers that leave the list out
    // send 0.
    packet.uList = static_cast<uint16_t>(list);
    Game().networkMain->SendPacket(packet);
}

void SocialRequests::SendSystemChat(int isystemType, int index, int up) {
    CP_Chat_System packet;
    packet.iSystemType = isystemType;
    packet.iIndex = index;
    packet.iUp = up;
    Log::Info("CM_CHAT_SYSTEM : {} / {} / {}", isystemType, index, up);
    Game().networkMain->SendPacket(packet);
}
void SocialRequests::TellIfRare(enum_SystemMsgType news, int item, int step) {
    // An item without a row in the table is passed over silently.
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    // Only the value 1 announces an item. The step travels as iUp, so an item got without one is
    // reported with 0.
    if (row && row->iItem_Broadcast == 1) SendSystemChat(ToInt(news), item, step);
}

void SocialRequests::SendRequestRanking(int Type) {
    CP_RANKING packet;
    packet._iType = Type;
    Log::Info("CM_RANKING : {}", Type);
    Game().networkMain->SendPacket(packet);
}
