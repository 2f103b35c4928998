// Protocol ids of the game connection: CM_ for messages of the client, SM_ for those of the server. They stand with
// their records, by topic; these have none.
#pragma once

#include <cstdint>

namespace PROTOCOL {
enum : uint16_t {
    CM_CONNECTED = 1,
    CM_DISCONNECTED = 2,
    SM_DISCONNECTED = 2,
    SSM_SERVER_CONNECTION_CHECK = 4,
    SSM_SERVER_CONNECTED = 5,
    SSM_SERVER_DISCONNECTED = 6,
    CM_CERTIFY_ACCOUNT = 20,
    SM_CERTIFY_ACCOUNT = 21,
    SM_SERVER_INFO = 22,
    CM_TEST_PACKET = 28,
    CM_JSONMSG = 29,
    CM_TESTJSON = 30,
    SM_WARP_IN = 86,
    SM_WARP_OUT = 87,
    SM_NPC_WARP_IN = 89,
    CM_BUJEOG_USE = 143,
    SM_BUJEOG_USE = 144,
    SM_BUJEOG_USE_APPEAR = 145,
    CM_BUJEOG_SET = 146,
    SM_BUJEOG_SET = 147,
    SM_PVP_RANK = 293,
    CM_KILLNGBOOK_RANK = 572,
    SM_KILLNGBOOK_RANK = 573,
    SM_SINSUSOKET = 649,
};
} // namespace PROTOCOL
