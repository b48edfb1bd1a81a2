/*
 * Kills server processes again and again while eight customers trade with them, and checks that no
 * value is lost or made. The servers share nothing but the database file, while the customers live
 * through the whole test and remember what they were answered. On each entry a customer first
 * compares the home it receives with its own counts, then sends random orders until its line is
 * cut. An order left without an answer is repeated with the next server until one comes.
 */
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/steady_timer.hpp>
#include <filesystem>

#include "base/net/PurchaseToken.h"
#include "server/GameServer.h"
#include "server/net/Bot.h"

namespace asio = boost::asio;

namespace {

// A server in a process of its own, which dies without a warning.
struct KilledServer {
    pid_t process = 0;
    int port = 0;

    explicit KilledServer(const std::string& database) {
        int tell[2];
        // The child tells its port through this pipe. The parent's read waits for it, so no
        // customer comes before the server has an address.
        if (pipe(tell) != 0) throw Error("no pipe");
        process = fork();
        if (process == 0) {
            close(tell[0]);
            Log::SetPrinted(Log::Level::Error);
            GameServerOptions options;
            options.database = database;
            options.storeKey = "key";
            options.development = true;  // bots are faster than fingers
            options.firstSteps = false;
            GameServer server(options);
            std::string port = server.Address().substr(server.Address().rfind(':') + 1) + "\n";
            if (write(tell[1], port.data(), port.size()) < 0) _exit(1);
            // Keeps the process alive until the signal kills it. The _exit calls leave without
            // running the clean-up that the child inherited from the test.
            pause();
            _exit(0);
        }
        // The parent must close its own writing end. Otherwise a child that died before writing
        // would leave the read below waiting for ever instead of giving it 0 bytes.
        close(tell[1]);
        char text[16] = {};
        if (read(tell[0], text, sizeof text - 1) <= 0) throw Error("the server didn't start");
        close(tell[0]);
        port = atoi(text);
    }
    ~KilledServer() {
        // The test has usually killed the process already. Until waitpid collects it, its number
        // can't pass to another process, so a second kill does no harm.
        kill(process, SIGKILL);
        waitpid(process, nullptr, 0);
    }
};

// Does random things that move value from one document to another, and remembers what was answered.
struct Customer {
    std::string name;
    Random random;
    int orders = 0, points = 0, walls = 0, recruits = 0;  // answered
    bool unsure = false;                                  // an order whose answer never came
    int checks = 0;
    std::string fault;

    static constexpr int sapphires = 100, wallPrice = 12, unitPrice = 10;

    // The order id comes from the number of answered orders, so a repeated order has the same id
    // and receipt as the one that got no answer. The token is made with the same key as the
    // server's storeKey.
    Json Order() const {
        std::string order = name + " " + ToText(orders), product = "sapphires_1", time = "1700000000000";
        Json receipt = Json::Object("orderId", order, "productId", product, "purchaseTime", time, "purchaseToken",
                                    PurchaseToken("key", order, product, time));
        return Json::Object("packageId", product, "receipt", receipt);
    }

    // What was earned less what was spent must be there, and nothing that was answered may be missing.
    void Compare(const std::string& text) {
        Json home = Json::Parse(text);
        // The army starts at -20 to leave out the units that were there before anything was
        // recruited. Units that wait or are still in the queue count too, as they are paid for.
        int64_t gold = 0, oil = 0, built = 0, army = -20, vip = home["vipSystem"]["points"].Int();
        for (auto& building : home["buildings"].Items()) {
            int id = building["id"].Int();
            gold += id == 5200 ? building["capacity"].Int() : id == 5000 ? building["honey"].Int() : 0;
            oil += id == 5211 ? building["capacity"].Int() : id == 5000 ? building["flowers"].Int() : 0;
            built += id == 5310;
        }
        for (auto list : {"units", "waiting"})
            for (auto& unit : home["units"][list].Items()) army += unit["amount"].Int();
        for (auto& unit : home["units"]["queue"]["slots"].Items()) army += unit["amount"].Int();
        // A vip point costs one sapphire, so both are added, less the 100 of the start. After two
        // orders and one item there are 290 sapphires and 10 points, which gives 200, or twice
        // 100.
        int64_t earned = home["rubies"].Long() + vip - 100;
        auto expect = [&](const char* what, int64_t is, int64_t should) {
            if (is != should) fault += name + ": " + what + " " + ToText(is) + " instead of " + ToText(should) + "\n";
        };
        // An order without an answer may or may not have been booked. After 3 answered ones both
        // 300 and 400 are right, but nothing else.
        if (earned != orders * sapphires && !(unsure && earned == (orders + 1) * sapphires))
            expect("sapphires", earned, orders * sapphires);
        expect("gold", gold, 2500 - built * wallPrice);
        expect("oil", oil, 2500 - army * unitPrice);
        // More than was answered is fine, since a server may die between doing a thing and saying
        // so. The counts are then taken from the home, so the next comparison starts from there.
        if (vip < points || built < walls || army < recruits) fault += name + ": something answered is gone\n";
        points = int(vip);
        walls = int(built);
        recruits = int(army);
        checks++;
    }

    asio::awaitable<void> Live(asio::io_context& io, int port, double seconds) {
        auto line = std::make_shared<Bot>(io.get_executor());  // the timer may be late
        Bot& bot = *line;
        asio::steady_timer end(io, std::chrono::microseconds(int64_t(seconds * 1e6)));
        // The handler holds the line weakly, because Live may have ended by then. Cutting the line
        // makes the request that waits on it throw, and that ends the loop.
        end.async_wait([held = std::weak_ptr(line)](auto fault) {
            if (auto still = held.lock(); still && !fault) still->Cut();
        });
        try {
            co_await bot.Enter("127.0.0.1", port, name);
            Compare(bot.home);
            while (true) {
                switch (unsure ? 0 : random.Range(0, 4)) {
                    case 0: {  // the client asks again for an order until it knows
                        // Set before the request, so that it stays true if the line breaks during
                        // the wait. The next Live then sends this same order first.
                        unsure = true;
                        std::string answer = co_await bot.Ask("BuyGemPack", Order());
                        // A repeated order must succeed too, even if an earlier server has booked
                        // it. The other requests may be refused, and then they aren't counted.
                        if (answer.find("\"success\":true") == answer.npos) fault += name + ": " + answer + "\n";
                        unsure = false;
                        orders++;
                        break;
                    }
                    case 1: {
                        std::string answer = co_await bot.Ask("BuyAndUseItem", Json::Object("itemId", 200));
                        if (answer.find("\"success\":true") != answer.npos) points += 10;
                        break;
                    }
                    case 2: {
                        // Row and column in one number, with 46 cells to a row: row 5 and column 7
                        // give 237.
                        int cell = random.Range(3, 12) * 46 + random.Range(3, 30);
                        Json wall = Json::Object("hash", "x", "building_id", 5310, "position", cell);
                        std::string answer = co_await bot.Ask("EnvironmentPurchase", wall);
                        if (answer.find("\"success\":true") != answer.npos) walls++;
                        break;
                    }
                    case 3: {
                        Json units = Json::Object("unitId", 9002, "amount", random.Range(1, 4));
                        std::string answer = co_await bot.Ask("RecruitUnits", units);
                        if (answer.find("\"success\":true") != answer.npos) recruits += units["amount"].Int();
                        break;
                    }
                }
            }
        } catch (const boost::system::system_error&) {  // the line is cut
        } catch (const std::exception& error) {
            fault += name + ": " + error.what() + "\n";
        }
    }
};

}  // namespace

// Servers and clients die at any moment, in the middle of anything. VELMO_KILLS=300 does it longer.
TEST(Books, BalanceWhoeverDiesWhenever) {
    std::string database = std::filesystem::temp_directory_path() / ("velmo-books-" + std::to_string(getpid()) + ".db");
    int kills = getenv("VELMO_KILLS") ? atoi(getenv("VELMO_KILLS")) : 20;
    List<Customer> customers;
    for (int i = 0; i < 8; i++) customers.Add({"customer " + ToText(i), Random(uint64_t(i))});
    Random random(5);
    auto sum = [&](int Customer::*what) {
        int all = 0;
        for (auto& customer : customers) all += customer.*what;
        return all;
    };
    // On a busy machine few get in before the end, so it takes more of them, and all live longer.
    auto hasProven = [&] { return sum(&Customer::checks) > kills && sum(&Customer::orders) > kills; };
    // There are at least 20 rounds by default and at most 200, and from round 20 on they last
    // twice as long.
    for (int i = 0; i < kills || (!hasProven() && i < 10 * kills); i++) {
        KilledServer server(database);
        asio::io_context io;
        int longer = 1 + i / kills;
        // Some leave on their own before the server dies.
        for (auto& customer : customers)
            asio::co_spawn(io, customer.Live(io, server.port, longer * double(random.Range(0.02f, 0.3f))),
                           asio::detached);
        io.run_for(std::chrono::milliseconds(longer * random.Range(30, 200)));
        kill(server.process, SIGKILL);
        // With the server dead the lines break, and this runs until the customers' coroutines have
        // ended. They refer to io and to the customers, so none may be left when the next round
        // begins.
        io.run();
    }
    for (auto& customer : customers) EXPECT_EQ(customer.fault, "");
    // Without this the test could pass although hardly anybody had got in.
    EXPECT_TRUE(hasProven());
    for (const char* end : {"", "-wal", "-shm"}) std::filesystem::remove(database + end);
}
