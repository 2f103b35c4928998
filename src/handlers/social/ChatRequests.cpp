// What the chat asks of the server.
#include "handlers/social/SocialPackets.h"

#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "requests/MustWaitFor.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void SocialPackets::SendChat(const std::string& strChat, int iType, uint32_t unique, uint32_t MaxIndex, uint32_t TileX,
                             uint32_t TileY) {
    CP_Chat packet;
    packet.iType = iType;
    packet.Msg = strChat;
    // A place is sent only if all three numbers are set; with a tile X of 0, for example, the line
    // goes out without one.
    if (MaxIndex != 0 && TileX != 0 && TileY != 0) {
        // This object isn't shown as a link. It checks the place and packs the two tile numbers
        // into the one position that the packet carries.
        const Chat_Hrf_Data_PCWarp place(TileX, TileY, "", MaxIndex, "", true);
        if (place.IsCanWarpPlace()) {
            packet._ui32Position = place._ui32Position;
            packet._ui32MapIndex = MaxIndex;
        } else {
            // The words are still sent; only the place is left out, as both of its fields keep
            // their defaults.
            Log::Warning("워프 불가능한 지역 요청? / {} / {} / {} / {} / {}",
                         Game()._FieldObjectManage->GetMyPC()->userName, TileX, TileY, MaxIndex, place._ui32Position);
        }
    }
    Log::Info("CM_CHAT : {} / {} / {} / {} / {} / {}", strChat, iType, unique, MaxIndex, TileX, TileY);
    Game().networkMain->SendPacket(packet);
}

void SocialPackets::SendChat(const ItemInfo_New& _itemInfo, const std::string& strChat, int iType, uint32_t unique) {
    CP_CHAT_ITEM packet;
    packet.iType = iType;
    packet.Msg = strChat;
    // The item's data travels with the line, and ReceiveChatItem makes a link from such data on
    // arrival.
    packet.stLinkedItem = _itemInfo;
    Log::Info("CM_CHAT_ITEM : {} / {} / {} / {}", strChat, iType, unique, _itemInfo.iIndex);
    Game().networkMain->SendPacket(packet);
}

void SocialPackets::SendChatPCWarp(uint32_t ui32Position, uint32_t ui32MapIndex) {
    CP_CHAT_WARP packet;
    packet._ui32Position = ui32Position;
    packet._ui32MapIndex = ui32MapIndex;
    // Goes through Requests::Send with a lock of its own, unlike the chat lines, which go straight
    // to networkMain. ReceiveChatWarp handles the answer.
    Requests::Send(packet, UILock::CP_CHAT_WARP, "CM_CHAT_WARP : {} / {}", ui32Position, ui32MapIndex);
}

bool SocialPackets::SendGetWhisperUnique(const std::string& strName) {
    // Answers don't say who was found.
    if (MustWaitFor(CP_Chat_Whisper::ProtocolId)) return false;
    CP_Chat_Whisper packet;
    packet.name = strName;
    // Keeps the name that was asked for. The check above must come first, or a call that is turned
    // away would overwrite the name of the request still waiting.
    strTemp = strName;
    return Requests::Send(packet, UILock::GetWhisperUnique, "CM_CHAT_WHISPER : {}", strName);
}

void SocialPackets::SendChat_Notice(const std::string& strChat) {
    CP_Chat_Notice packet;
    // The text isn't split here. ReceiveChatNotice treats a "|" in an arriving notice as the start
    // of the hidden part.
    packet.Msg = strChat;
    Log::Info("CM_CHAT_NOTICE : {}", strChat);
    Game().networkMain->SendPacket(packet);
}

void SocialPackets::SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& _Name) {
    // Passes the values on without checking them and, unlike the other senders here, logs nothing.
    CP_GM_Msg packet;
    packet.iType = iType;
    packet.iIndex = iIndex;
    packet.iCnt = iCnt;
    packet.iCnt2 = iCnt2;
    packet.name = _Name;
    Game().networkMain->SendPacket(packet);
}

void SocialPackets::SendSystemChat(int isystemType, int index, int up) {
    // Sends only numbers and no text, and names no lock, so several can be sent in a row.
    CP_Chat_System packet;
    packet.iSystemType = isystemType;
    packet.iIndex = index;
    packet.iUp = up;
    Log::Info("CM_CHAT_SYSTEM : {} / {} / {}", isystemType, index, up);
    Game().networkMain->SendPacket(packet);
}
