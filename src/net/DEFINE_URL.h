// Addresses that the web service's version answer brings, with what holds before it.
#pragma once

#include "engine/Containers.h"

class DEFINE_URL {
public:
    // The web service's own addresses, made from the start options or the settings file.
    static void SetWebService(const std::string& base);

    static inline std::string strVersionURL, strVerifyTokenURL;
    static inline std::string account_url; // takes an id with its password; empty where there are no such accounts
    static inline std::string strWebURL;   // the name of a page is put directly behind it
    static inline std::string cafe_url_main, cafe_url_cashShopAgree, cafe_url_probability;
    static inline std::string store_url_google, store_url_one, store_url_galaxy, store_url_apple, web_shop_url;
    static inline std::string notice_webView_url, notice_webView_announce;
    static inline std::string munpa_upload_url, munpa_download_url;
    static inline int select_server = 0; // above 0: sign-in and choice of the server as developers do it
    static inline std::string device_security_url, device_security_message_url, device_character_create_security_url,
        device_character_create_security_message_url;
    static inline std::string onestore_cs_url, cs_main_url, cs_write_url, rank_url;
    static inline uint32_t service_center_userID = 0;
    static inline int user_pay_money_amount = 0;
    static inline List<int> netKey; // of the connection's scrambler
    static inline std::string androidJO_UID = "0";
};
