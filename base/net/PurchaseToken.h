#pragma once
#include <string>

// What makes a receipt of the local store genuine. The store signs with its key, the local server signs again with
// the same key and compares.
std::string PurchaseToken(const std::string& key, const std::string& orderId, const std::string& productId,
                          const std::string& purchaseTime);
