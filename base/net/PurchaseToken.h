#pragma once
#include <string>

#include "base/Digest.h"

// What makes a receipt of the local store genuine. The store signs with its key; the local server signs again with
// the same key and compares.
inline std::string PurchaseToken(const std::string& key, const std::string& orderId, const std::string& productId,
                                 const std::string& purchaseTime) {
    return ToHex(HmacSha256(key, orderId + "\n" + productId + "\n" + purchaseTime));
}
