#include "base/net/PurchaseToken.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>

std::string PurchaseToken(const std::string& key, const std::string& orderId, const std::string& productId,
                          const std::string& purchaseTime) {
    std::string text = orderId + "\n" + productId + "\n" + purchaseTime;
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    HMAC(EVP_sha256(), key.data(), int(key.size()), (const unsigned char*)text.data(), text.size(), digest, &length);
    std::string token;
    for (unsigned i = 0; i < length; i++) {
        char digits[3];
        std::snprintf(digits, sizeof digits, "%02x", digest[i]);
        token += digits;
    }
    return token;
}
