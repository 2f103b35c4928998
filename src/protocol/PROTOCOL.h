// Ids of messages that have no record. All other ids stand beside their records, in the header of their topic. CM_
// marks a message of the client, and SM_ one of the server. Messages.cpp lists the ids of this file once more, with the
// names that the log writes.
#pragma once

#include <cstdint>

namespace PROTOCOL {
constexpr uint16_t CM_CONNECTED = 1;
constexpr uint16_t CM_DISCONNECTED = 2;
constexpr uint16_t SM_DISCONNECTED = 2;
constexpr uint16_t SSM_SERVER_CONNECTION_CHECK = 4;
constexpr uint16_t SSM_SERVER_CONNECTED = 5;
constexpr uint16_t SSM_SERVER_DISCONNECTED = 6;
constexpr uint16_t CM_CERTIFY_ACCOUNT = 20;
constexpr uint16_t SM_CERTIFY_ACCOUNT = 21;
constexpr uint16_t SM_SERVER_INFO = 22;
constexpr uint16_t CM_TEST_PACKET = 28;
constexpr uint16_t CM_JSONMSG = 29;
constexpr uint16_t CM_TESTJSON = 30;
constexpr uint16_t SM_WARP_IN = 86;
constexpr uint16_t SM_WARP_OUT = 87;
constexpr uint16_t SM_NPC_WARP_IN = 89;
constexpr uint16_t CM_BUJEOG_USE = 143;
constexpr uint16_t SM_BUJEOG_USE = 144;
constexpr uint16_t SM_BUJEOG_USE_APPEAR = 145;
constexpr uint16_t CM_BUJEOG_SET = 146;
constexpr uint16_t SM_BUJEOG_SET = 147;
constexpr uint16_t SM_PVP_RANK = 293;
constexpr uint16_t CM_KILLNGBOOK_RANK = 572;
constexpr uint16_t SM_KILLNGBOOK_RANK = 573;
} // namespace PROTOCOL
