// A Socket.IO server for OurClient.cs. It prints its port, and then why each client has gone.
import { createServer } from "node:http";
import { Server } from "socket.io";

const http = createServer();
const io = new Server(http, { path: "/chat/socket/", pingInterval: 300, pingTimeout: 1200 });

io.on("connection", socket => {
    socket.emit("requestInfo", { cid: "peer" });
    socket.on("echo", (...values) => socket.emit("echo", ...values));
    socket.on("reverse", (...buffers) => socket.emit("reversed", ...buffers.map(buffer => buffer.reverse())));
    socket.on("countPings", left => socket.conn.on("heartbeat", () => --left === 0 && socket.emit("pinged")));
    socket.on("disconnect", reason => console.log(reason));

    // The connection stays open, but nothing comes any more.
    socket.on("freeze", () => Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 60_000));
});

http.listen(Number(process.env.PEER_INPUT), "127.0.0.1", () => console.log(String(http.address().port)));
