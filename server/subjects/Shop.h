#pragma once
#include "server/core/Subject.h"

// What was paid for in the store.
struct StoreOrders {
    using Grant = Json (*)(Request& request, const std::string& product);

    // An order is granted once. Who asks again within the hour gets the same answer, later the refusal `again`: the
    // goods are in the home document already.
    static Json Redeem(Request& request, const char* again, Grant grant);
};
