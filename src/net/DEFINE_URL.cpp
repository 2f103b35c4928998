/*
 * Joins the base, which must come without a final slash, to each path; the phone check and making
 * a character share two addresses.
 */
#include "net/DEFINE_URL.h"

void DEFINE_URL::SetWebService(const std::string& base) {
    strVersionURL = base + "/api/version";
    strVerifyTokenURL = base + "/api/auth/verifytoken";
    account_url = base + "/api/auth/account";
    device_security_url = device_character_create_security_url = base + "/api/auth/requestsms";
    device_security_message_url = device_character_create_security_message_url = base + "/api/auth/certifydevices";
    rank_url = base + "/api/rank";
}
