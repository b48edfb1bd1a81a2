/*
 * Holds product names, web addresses and limits as compile-time constants. The nested structs
 * serve only as scopes, so no instance is needed and a value is read by its path, as in
 * Constants::SettingConst::UNIT_DISPLAY_LIMIT. Several addresses come as one constant per
 * environment, and the choice between them is left to the code that uses them.
 */
#pragma once
#include "game/Game.h"

// Fixed values that the rest of the game uses by name.
struct Constants {
    // The development build has a bundle id of its own, so a device treats it as a separate app
    // and can hold both at once.
    struct Product {
        static constexpr const char* NAME = "Velmo";
        static constexpr const char* BUNDLE_ID = "com.velmo.game";
        static constexpr const char* NAME_DEV = "Velmo Dev";
        static constexpr const char* BUNDLE_ID_DEV = "com.velmo.game.dev";
    };

    struct Links {
        struct Auth {
            static constexpr const char* PROD = "https://login.velmo.example";
            static constexpr const char* DEV = "https://login-dev.velmo.example";
            static constexpr const char* STAGE = "https://login-stage.velmo.example";
        };
        struct Assets {
            static constexpr const char* RENDERERS = "https://assets-stage.velmo.example/renders";
            // Both banner addresses end in a slash, so a file name can be appended directly; the
            // renders address above has none and needs a separator.
            static constexpr const char* BANNERS = "https://images-stage.velmo.example/banners/";
            static constexpr const char* PROD_BANNERS = "https://images.velmo.example/banners/";
        };
        struct API {
            static constexpr const char* LAYOUT = "https://console-stage.velmo.example/api/layout";
        };
        struct News {
            static constexpr const char* PROD = "https://www.velmo.example/news";
            static constexpr const char* STAGE = "https://www.velmo.example/news";
            static constexpr const char* LATEST_POST_PROD = "https://login-stage.velmo.example/latest_post.json";
            // An alias of the constant above, so changing that address moves both environments.
            static constexpr const char* LATEST_POST_STAGE = LATEST_POST_PROD;
        };
        struct Social {
            static constexpr const char* FACEBOOK = "https://www.velmo.example/facebook";
            static constexpr const char* TWITTER = "https://www.velmo.example/twitter";
            static constexpr const char* DISCORD = "https://www.velmo.example/discord";
            static constexpr const char* INSTAGRAM = "https://www.velmo.example/instagram";
        };
        struct Help {
            static constexpr const char* TERMS_OF_SERVICE = "https://www.velmo.example/terms-of-service";
            static constexpr const char* PRIVACY_POLICY = "https://www.velmo.example/privacy-policy";
            static constexpr const char* CREATOR_CODE = "https://www.velmo.example/creators";
            static constexpr const char* SUPPORT = "https://www.velmo.example/support";
            static constexpr const char* ATTACK_COST_INFO = "https://docs.velmo.example";
        };
    };

    struct SettingsKey {
        static constexpr const char* VPN_ENABLED = "vpn_enabled";
    };

    struct MarketPlace {
        static constexpr int MaxTimeToRequest = 180;
        // Fits a 32-bit int, whose maximum is 2147483647. The sum of two such prices, 1999999998,
        // still fits, but three overflow, so totals need a wider type.
        static constexpr int MaxPrice = 999999999;  // of a listing
        // "{CONTRACT_ADDRESS}" stands for the contract's address.
        static constexpr const char* LinkTestNet = "https://explorer-test.velmo.example/address/{CONTRACT_ADDRESS}";
        // Uses the same placeholder as the test address, so one replacement works for either.
        // Until it is replaced, the braces are part of the address.
        static constexpr const char* LinkMainNet = "https://explorer.velmo.example/address/{CONTRACT_ADDRESS}";
        static constexpr int LimitTotalRequest = 50;
    };

    struct SettingConst {
        static constexpr int UNIT_DISPLAY_LIMIT = 30;
        static constexpr float CAMERA_ZOOM_FROM_SHOP_MIN = 60;
        static constexpr float CAMERA_ZOOM_FROM_SHOP_MAX = 120;
    };
};
